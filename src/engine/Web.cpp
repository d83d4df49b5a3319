/*
 * Runs web requests beside the frames of the program and hands their answers to listeners. Make
 * and Send set a request up; it then goes to curl or, for local: addresses and failures known
 * beforehand, to AnswerInside. The bytes of both ways pass through State::Receive, and both end in
 * State::Finish, which settles the answer and releases the transfer. DeliverAnswers must be called
 * again and again: it moves the transfers on, calls the listeners and drops what is done. The
 * request list and the settings are globals without locks, so all calls belong on one thread.
 */
#include "engine/Web.h"

#include <curl/curl.h>
#include <ifaddrs.h>
#include <net/if.h>
#include <sys/socket.h>

#include <algorithm>
#include <cctype>
#include <chrono>
#include <filesystem>
#include <fstream>
#include <map>
#include <sstream>

#include "engine/Cipher.h"
#include "engine/Guard.h"
#include "engine/Log.h"
#include "engine/NewFile.h"
#include "engine/Numbers.h"
#include "engine/Time.h"

namespace engine {

// The list of requests shares ownership, so a request goes on when its caller drops the
// WebRequest. curl holds plain pointers to this state, which is why the destructor releases the
// transfer.
struct WebRequest::State {
  std::string address;
  Web::Form form;
  std::string failure;  // why it gets no answer, known before its time
  WebAnswer answer;
  bool done = false;
  int madeIn = 0;
  double due = 0;  // when the program answers it itself,
  WebAnswer reply;
  std::unique_ptr<std::istream> source;  // and the body of that
  CURL* transfer = nullptr;              // of everything else
  std::string statusLine;

  // What has come: in memory, or in the file of a download.
  std::string body, path, fault;
  std::unique_ptr<NewFile> file;
  Sha256 sum;
  // All three count bytes. The limit is 4 MB unless Download sets another.
  long received = 0, length = 0, most = 4 << 20;
  std::chrono::steady_clock::time_point lastByte;
  float patience = 0;

  struct Listener {
    Ref<Entity> owner;
    // Tells a listener that never had an owner, and is called in any case, from one whose owner
    // has gone, which is skipped.
    bool owned = false;
    std::function<void(const WebAnswer&)> call;
  };
  std::vector<Listener> listeners;

  ~State() { Release(); }
  void Release();                        // the transfer, wherever it stands
  bool Receive(std::string_view bytes);  // false: it takes no more
  void Finish(WebAnswer result);
  void Fail(std::string why);
};

namespace {

using Request = std::shared_ptr<WebRequest::State>;

std::vector<Request> requests;  // that still have to tell somebody

constexpr long megabyte = 1 << 20;
constexpr const char *offline = "Cannot connect to destination host", *late = "Request timeout",
                     *unwritten = "the file cannot be written";

// The comma puts the library's global start before the making of the handle, and the static lets
// both happen once, at the first use.
CURLM* Transfers() {
  static CURLM* transfers = (curl_global_init(CURL_GLOBAL_DEFAULT), curl_multi_init());
  return transfers;
}

}  // namespace

void WebRequest::State::Release() {
  if (!transfer) return;
  // The handle has to leave the multi handle before it is cleaned up. Clearing the pointer makes a
  // second Release harmless, as when the destructor follows Finish.
  curl_multi_remove_handle(Transfers(), transfer);
  curl_easy_cleanup(std::exchange(transfer, nullptr));
}

bool WebRequest::State::Receive(std::string_view bytes) {
  // Counted before the check, so a piece that goes over the limit is not stored: with a limit of
  // 100 and 90 received, a piece of 20 makes 110 and sets the fault.
  received += static_cast<long>(bytes.size());
  lastByte = std::chrono::steady_clock::now();
  if (received > most) {
    fault = "the answer is larger than " +
            (most % megabyte == 0 ? ToText(most / megabyte) + " MB" : ToText(most) + " bytes");
  } else if (file) {
    sum.Add(bytes);
    if (!file->Add(bytes)) fault = unwritten;
  } else {
    body += bytes;
  }
  return fault.empty();
}

void WebRequest::State::Finish(WebAnswer result) {
  // Only a good answer without a fault completes the file. This comes before the fault is looked
  // at below, because completing the file can set it too.
  if (file && result.IsGood() && fault.empty()) {
    result.bytes = received;
    result.sha256 = sum.Digits();
    if (!file->Finish()) fault = unwritten;
  }
  file.reset();
  answer = std::move(result);
  answer.body = std::move(body);
  // A fault overrules even a successful transfer. Only the HTTP status is kept; body, size and
  // checksum are dropped.
  if (!fault.empty()) answer = {.result = WebResult::BadData, .status = answer.status, .body = {}, .error = fault};
  done = true;
  source.reset();
  Release();
}

void WebRequest::State::Fail(std::string why) {
  Finish({.result = WebResult::NoConnection, .status = 0, .body = {}, .error = std::move(why)});
}

bool WebRequest::IsDone() const { return state->done; }
const WebAnswer& WebRequest::Answer() const { return state->answer; }
float WebRequest::Share() const {
  if (state->done) return state->answer.IsGood() ? 1 : 0;
  // For a transfer curl knows the length, or reports -1 as long as it does not, which gives a
  // share of 0. An answer from inside uses its own length: 512 of 2048 bytes is 0.25.
  curl_off_t length = state->length;
  if (state->transfer) curl_easy_getinfo(state->transfer, CURLINFO_CONTENT_LENGTH_DOWNLOAD_T, &length);
  return length > 0 ? std::min(1.0f, static_cast<float>(state->received) / static_cast<float>(length)) : 0;
}
void WebRequest::End() {
  // The listeners go first, so nobody hears of the failure that follows.
  state->listeners.clear();
  if (!state->done) state->Fail("ended before its answer came");
}
WebRequest& WebRequest::Then(Entity* owner, std::function<void(const WebAnswer&)> listener) {
  state->listeners.push_back({owner, owner != nullptr, std::move(listener)});
  // A request that has been delivered is no longer in the list. Putting it back lets the next
  // DeliverAnswers call a listener that came late.
  if (std::find(requests.begin(), requests.end(), state) == requests.end()) requests.push_back(state);
  return *this;
}

namespace Web {

namespace {

std::map<std::string, Local> served;
bool reachable = true, needsNetwork = false;
float delay = 0;

// Whether an interface is up that leads anywhere else.
bool HasNetwork() {
  ifaddrs* all = nullptr;
  // If the interfaces cannot be listed, a network is assumed.
  if (getifaddrs(&all) != 0) return true;
  bool has = false;
  // AF_PACKET entries only describe the hardware, so an interface counts by an address of another
  // family, and only when it is up and not the loopback.
  for (const ifaddrs* one = all; one; one = one->ifa_next)
    has |= one->ifa_addr && one->ifa_addr->sa_family != AF_PACKET && (one->ifa_flags & IFF_UP) &&
           !(one->ifa_flags & IFF_LOOPBACK);
  freeifaddrs(all);
  return has;
}

// The cast is needed because a negative char is not a valid argument for isxdigit.
bool IsHex(char c) { return std::isxdigit(static_cast<unsigned char>(c)); }

// Works byte by byte: a space, 32, becomes %20, and a letter of two bytes in UTF-8 becomes two
// such groups.
void AppendEncoded(std::string& out, char c) {
  constexpr char digits[] = "0123456789ABCDEF";
  const auto byte = static_cast<unsigned char>(c);
  out += {'%', digits[byte >> 4], digits[byte & 15]};
}

// What an address may not contain is encoded; what is encoded already stays.
std::string EncodeAddress(std::string_view address) {
  std::string out;
  for (size_t i = 0; i < address.size(); ++i) {
    const char c = address[i];
    // A percent sign counts as encoded only with two hex digits behind it: %20 stays, while the
    // sign in "5% off" becomes %25.
    const bool encoded = c == '%' && i + 2 < address.size() && IsHex(address[i + 1]) && IsHex(address[i + 2]);
    if (encoded || std::isalnum(static_cast<unsigned char>(c)) ||
        std::string_view("-._~:/?#[]@!$&'()*+,;=").find(c) != std::string_view::npos)
      out += c;
    else
      AppendEncoded(out, c);
  }
  return out;
}

bool IsAddress(const std::string& text) {
  return text.starts_with("http://") || text.starts_with("https://") || text.starts_with("local:");
}
bool IsLocal(const WebRequest::State& request) { return request.address.starts_with("local:"); }

WebAnswer Missing() {
  return {.result = WebResult::HttpError, .status = 404, .body = {}, .error = "HTTP/1.1 404 Not Found"};
}

WebAnswer Broken() {
  return {.result = WebResult::HttpError, .status = 500, .body = {}, .error = "HTTP/1.1 500 Internal Server Error"};
}

WebAnswer AnswerLocally(const std::string& address, const Form& form) {
  const Local* best = nullptr;
  size_t length = 0;
  // The longest matching prefix wins: with local:a and local:a/b served, local:a/b/c goes to the
  // second.
  for (const auto& [prefix, local] : served)
    if (address.starts_with(prefix) && prefix.size() >= length) {
      best = &local;
      length = prefix.size();
    }
  if (!best) return Missing();
  // The status 500 stands until the service has really returned an answer.
  WebAnswer answer = Broken();
  Guarded(nullptr, "a service inside the program", [&] { answer = (*best)(address, form); });
  return answer;
}

// Any count other than the one offered makes curl break off with a write error. By itself that
// would read as NoConnection, but the fault set in State::Receive turns the answer into BadData.
size_t Receive(char* data, size_t size, size_t count, void* request) {
  return static_cast<WebRequest::State*>(request)->Receive({data, size * count}) ? size * count : 0;
}

// After redirections the last one counts.
size_t ReceiveHeader(char* data, size_t size, size_t count, void* statusLine) {
  const std::string_view line(data, size * count);
  if (line.starts_with("HTTP/"))
    *static_cast<std::string*>(statusLine) = Log::FirstLine(line.substr(0, line.find_last_not_of("\r\n ") + 1));
  return size * count;
}

// Without a time limit it may take as long as it likes.
void Prepare(const Request& request, bool posts, float timeLimit) {
  Transfers();  // which starts the library
  CURL* transfer = curl_easy_init();
  request->transfer = transfer;
  // curl copies the text of this option, so the temporary string may go.
  curl_easy_setopt(transfer, CURLOPT_URL, EncodeAddress(request->address).c_str());
  curl_easy_setopt(transfer, CURLOPT_PROTOCOLS_STR, "http,https");
  curl_easy_setopt(transfer, CURLOPT_REDIR_PROTOCOLS_STR, "http,https");
  curl_easy_setopt(transfer, CURLOPT_FOLLOWLOCATION, 1L);
  curl_easy_setopt(transfer, CURLOPT_MAXREDIRS, 5L);
  curl_easy_setopt(transfer, CURLOPT_NOSIGNAL, 1L);
  // curl takes 0 as no limit, which is what Download passes; 2.5 seconds become 2500.
  curl_easy_setopt(transfer, CURLOPT_TIMEOUT_MS, static_cast<long>(timeLimit * 1000));
  curl_easy_setopt(transfer, CURLOPT_WRITEFUNCTION, Receive);
  curl_easy_setopt(transfer, CURLOPT_WRITEDATA, request.get());
  curl_easy_setopt(transfer, CURLOPT_FAILONERROR, request->file ? 1L : 0L);  // the page of an error is no file
  curl_easy_setopt(transfer, CURLOPT_HEADERFUNCTION, ReceiveHeader);
  curl_easy_setopt(transfer, CURLOPT_HEADERDATA, &request->statusLine);
  curl_easy_setopt(transfer, CURLOPT_PRIVATE, request.get());
  if (posts) {
    std::string fields;
    for (const auto& [key, value] : request->form)
      fields += (fields.empty() ? "" : "&") + Encode(key) + "=" + Encode(value);
    // This option makes the request a POST, even with an empty form, and copies the fields, which
    // end with this block.
    curl_easy_setopt(transfer, CURLOPT_COPYPOSTFIELDS, fields.c_str());
  }
}

void Finish(WebRequest::State& request, CURLcode code) {
  long status = 0;
  // Read before request.Finish, which cleans the handle up. It stays 0 when no response came.
  curl_easy_getinfo(request.transfer, CURLINFO_RESPONSE_CODE, &status);
  WebAnswer answer;
  answer.status = static_cast<int>(status);
  // For downloads curl itself reports an error status, because of CURLOPT_FAILONERROR. For the
  // others the transfer succeeds and only the status tells.
  if (code == CURLE_HTTP_RETURNED_ERROR || (code == CURLE_OK && status >= 400)) {
    answer.result = WebResult::HttpError;
    answer.error = std::move(request.statusLine);
  } else if (code == CURLE_OK) {
    answer.result = WebResult::Success;
  } else {
    answer.result = code == CURLE_BAD_CONTENT_ENCODING ? WebResult::BadData : WebResult::NoConnection;
    answer.error = curl_easy_strerror(code);
  }
  request.Finish(std::move(answer));
}

Request Make(std::string address, Form form, float timeLimit) {
  auto request = std::make_shared<WebRequest::State>();
  request->address = std::move(address);
  request->form = std::move(form);
  request->madeIn = Time::FrameCount();
  // A failure is only noted here. Send then starts no transfer, and the failure is delivered in a
  // later frame like any other answer, when listeners have been added.
  if (!reachable || !IsAddress(request->address)) {
    request->failure = offline;
  } else if (IsLocal(*request)) {
    // With a delay of 3 and a limit of 2 seconds it is due after 2 and fails as too late.
    request->due = Time::Real() + std::min(delay, timeLimit);
    if (delay > timeLimit) request->failure = late;
  }
  return request;
}

WebRequest Send(const Request& request, bool posts, float timeLimit) {
  if (request->failure.empty() && !IsLocal(*request)) {
    Prepare(request, posts, timeLimit);
    curl_multi_add_handle(Transfers(), request->transfer);
  }
  requests.push_back(request);
  return WebRequest(request);
}

// One frame of an answer that the program gives itself.
void AnswerInside(WebRequest::State& request) {
  if (!request.failure.empty()) return request.Fail(request.failure);
  WebAnswer& reply = request.reply;
  // The service is asked once; later frames go on reading from the source that was opened here.
  if (!request.source) {
    reply = AnswerLocally(request.address, request.form);
    std::error_code none;
    if (!reply.file.empty() && !std::filesystem::is_regular_file(reply.file, none)) reply = Missing();
    if (reply.file.empty())
      request.source = std::make_unique<std::istringstream>(std::move(reply.body));
    else
      request.source = std::make_unique<std::ifstream>(reply.file, std::ios::binary);
    request.length = request.source->seekg(0, std::ios::end).tellg();
    if (request.length < 0) return request.Finish(Broken());  // the file can't be read now
    request.source->seekg(0);
  }
  const long left = request.length - request.received;
  // With 100 bytes a frame a body of 250 comes as 100, 100 and 50; with 0 it comes at once. An
  // empty body is finished in its first round.
  std::string bytes(reply.bytesAFrame > 0 ? std::min(reply.bytesAFrame, left) : left, '\0');
  request.source->read(bytes.data(), static_cast<std::streamsize>(bytes.size()));
  if (!request.Receive(bytes) || request.received == request.length) request.Finish(std::move(reply));
}

}  // namespace

WebRequest Get(std::string address, float timeLimit) {
  return Send(Make(std::move(address), {}, timeLimit), false, timeLimit);
}
WebRequest Post(std::string address, Form form, float timeLimit) {
  return Send(Make(std::move(address), std::move(form), timeLimit), true, timeLimit);
}

WebRequest Download(std::string address, std::string path, float patience, long most) {
  const Request request = Make(std::move(address), {}, patience);
  const auto isTheSame = [&](const Request& other) { return !other->done && other->path == path; };
  // Two downloads must not write to one path, so the second fails, and its file is not opened.
  if (std::any_of(requests.begin(), requests.end(), isTheSame)) request->failure = path + " is already on its way";
  if (request->failure.empty()) request->file = std::make_unique<NewFile>(path);
  request->path = std::move(path);
  request->patience = patience;
  request->most = most;
  request->lastByte = std::chrono::steady_clock::now();
  // There is no limit for the whole download. Instead DeliverAnswers ends it when no byte has come
  // for longer than its patience.
  return Send(request, false, 0);
}

// Blocks until the answer is there. The request never enters the list, and the time at which a
// local answer is due is not waited for.
WebAnswer GetNow(std::string address, float timeLimit) {
  const Request request = Make(std::move(address), {}, timeLimit);
  if (!request->failure.empty() || IsLocal(*request)) {
    while (!request->done) AnswerInside(*request);
  } else {
    Prepare(request, false, timeLimit);
    Finish(*request, curl_easy_perform(request->transfer));
  }
  return request->answer;
}

void Serve(const std::string& prefix, Local answer) { served[prefix] = std::move(answer); }
void SetReachable(bool value) {
  reachable = value;
  if (!reachable)
    for (const Request& request : requests) {
      // This reaches transfers under way too: with a failure set, DeliverAnswers sends them to
      // AnswerInside, where Fail releases them. A due time of 0 ends any delay.
      request->failure = offline;
      request->due = 0;
    }
}
bool IsReachable() { return reachable && (!needsNetwork || HasNetwork()); }
void NeedNetwork(bool needed) { needsNetwork = needed; }
void SetDelay(float seconds) { delay = seconds; }

std::string Encode(std::string_view value) {
  if (value.empty()) return "";  // the library would measure it itself
  // The text belongs to curl and has to be given back with curl_free, even if making the string
  // throws.
  const std::unique_ptr<char, decltype(&curl_free)> encoded(
      curl_easy_escape(nullptr, value.data(), static_cast<int>(value.size())), curl_free);
  return encoded.get();
}

void Close() {
  // The list is emptied at once, while the old one keeps each state alive until it has ended.
  for (const Request& request : std::exchange(requests, {})) WebRequest(request).End();
}

void DeliverAnswers() {
  if (requests.empty()) return;
  int running = 0;
  curl_multi_perform(Transfers(), &running);
  for (int left = 0; CURLMsg* message = curl_multi_info_read(Transfers(), &left);) {
    if (message->msg != CURLMSG_DONE) continue;
    WebRequest::State* request = nullptr;
    curl_easy_getinfo(message->easy_handle, CURLINFO_PRIVATE, &request);
    // Copied first, because Finish takes the handle out of the multi handle and the message is not
    // valid after that.
    const CURLcode code = message->data.result;
    Finish(*request, code);
  }
  // Listeners may send new requests and so change the list. The copy keeps the loop and the states
  // intact, and new requests wait for the next call.
  const std::vector<Request> snapshot = requests;
  for (const Request& request : snapshot) {
    const bool inside = IsLocal(*request) || !request->failure.empty();
    // An answer from inside never comes in the frame of its request, so the caller has time to
    // call Then.
    if (!request->done && inside && request->madeIn < Time::FrameCount() && request->due <= Time::Real())
      AnswerInside(*request);
    const std::chrono::duration<float> silence = std::chrono::steady_clock::now() - request->lastByte;
    // Only downloads have a path; the other transfers rely on the time limit given to curl.
    if (!request->done && request->transfer && !request->path.empty() && silence.count() > request->patience)
      request->Fail(late);
    if (!request->done) continue;
    // Off the list before the calls, so that a listener calling Then on the same request puts it
    // back for the next round. The exchange keeps the listeners being called apart from such new
    // ones.
    std::erase(requests, request);
    for (const auto& listener : std::exchange(request->listeners, {}))
      if (!listener.owned || listener.owner)
        Guarded(listener.owner.Get(), "answer", [&] { listener.call(request->answer); });
  }
}

}  // namespace Web

}  // namespace engine
