#include "engine/Web.h"

#include <curl/curl.h>

#include <algorithm>
#include <cctype>
#include <map>

#include "engine/Guard.h"
#include "engine/Time.h"

namespace engine {

struct WebRequest::State {
  std::string address;
  Web::Form form;
  std::string failure;  // why it gets no answer, known before its time
  WebAnswer answer;
  bool done = false;
  int madeIn = 0;
  double due = 0;            // when the program answers it itself
  CURL* transfer = nullptr;  // of everything else
  std::string body, statusLine;
  struct Listener {
    Ref<Entity> owner;
    bool owned = false;
    std::function<void(const WebAnswer&)> call;
  };
  std::vector<Listener> listeners;

  ~State() { Release(); }
  void Release();  // the transfer, wherever it stands
};

namespace {

using Request = std::shared_ptr<WebRequest::State>;

std::vector<Request> requests;  // that still have to tell somebody

CURLM* Transfers() {
  static CURLM* transfers = (curl_global_init(CURL_GLOBAL_DEFAULT), curl_multi_init());
  return transfers;
}

}  // namespace

void WebRequest::State::Release() {
  if (!transfer) return;
  curl_multi_remove_handle(Transfers(), transfer);
  curl_easy_cleanup(std::exchange(transfer, nullptr));
}

bool WebRequest::IsDone() const { return state->done; }
const WebAnswer& WebRequest::Answer() const { return state->answer; }
WebRequest& WebRequest::Then(Entity* owner, std::function<void(const WebAnswer&)> listener) {
  state->listeners.push_back({owner, owner != nullptr, std::move(listener)});
  if (std::find(requests.begin(), requests.end(), state) == requests.end()) requests.push_back(state);
  return *this;
}

namespace Web {

namespace {

constexpr const char *offline = "Cannot connect to destination host", *late = "Request timeout";

std::map<std::string, Local> served;
bool reachable = true;
float delay = 0;

bool IsHex(char c) { return std::isxdigit(static_cast<unsigned char>(c)); }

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
    const bool encoded = c == '%' && i + 2 < address.size() && IsHex(address[i + 1]) && IsHex(address[i + 2]);
    if (encoded || std::isalnum(static_cast<unsigned char>(c)) ||
        std::string_view("-._~:/?#[]@!$&'()*+,;=").find(c) != std::string_view::npos)
      out += c;
    else
      AppendEncoded(out, c);
  }
  return out;
}

bool IsLocal(const WebRequest::State& request) { return request.address.starts_with("local:"); }

WebAnswer AnswerLocally(const std::string& address, const Form& form) {
  const Local* best = nullptr;
  size_t length = 0;
  for (const auto& [prefix, local] : served)
    if (address.starts_with(prefix) && prefix.size() >= length) {
      best = &local;
      length = prefix.size();
    }
  if (!best) return {.result = WebResult::HttpError, .status = 404, .body = {}, .error = "HTTP/1.1 404 Not Found"};
  WebAnswer answer{
      .result = WebResult::HttpError, .status = 500, .body = {}, .error = "HTTP/1.1 500 Internal Server Error"};
  Guarded(nullptr, "a service inside the program", [&] { answer = (*best)(address, form); });
  return answer;
}

size_t Receive(char* data, size_t size, size_t count, void* body) {
  static_cast<std::string*>(body)->append(data, size * count);
  return size * count;
}

// After redirections the last one counts.
size_t ReceiveHeader(char* data, size_t size, size_t count, void* statusLine) {
  const std::string_view line(data, size * count);
  if (line.starts_with("HTTP/"))
    *static_cast<std::string*>(statusLine) = line.substr(0, line.find_last_not_of("\r\n ") + 1);
  return size * count;
}

void Prepare(const Request& request, bool posts, float timeLimit) {
  Transfers();  // which starts the library
  CURL* transfer = curl_easy_init();
  request->transfer = transfer;
  curl_easy_setopt(transfer, CURLOPT_URL, EncodeAddress(request->address).c_str());
  curl_easy_setopt(transfer, CURLOPT_PROTOCOLS_STR, "http,https");
  curl_easy_setopt(transfer, CURLOPT_REDIR_PROTOCOLS_STR, "http,https");
  curl_easy_setopt(transfer, CURLOPT_FOLLOWLOCATION, 1L);
  curl_easy_setopt(transfer, CURLOPT_MAXREDIRS, 5L);
  curl_easy_setopt(transfer, CURLOPT_NOSIGNAL, 1L);
  curl_easy_setopt(transfer, CURLOPT_TIMEOUT_MS, static_cast<long>(timeLimit * 1000));
  curl_easy_setopt(transfer, CURLOPT_WRITEFUNCTION, Receive);
  curl_easy_setopt(transfer, CURLOPT_WRITEDATA, &request->body);
  curl_easy_setopt(transfer, CURLOPT_HEADERFUNCTION, ReceiveHeader);
  curl_easy_setopt(transfer, CURLOPT_HEADERDATA, &request->statusLine);
  curl_easy_setopt(transfer, CURLOPT_PRIVATE, request.get());
  if (posts) {
    std::string fields;
    for (const auto& [key, value] : request->form)
      fields += (fields.empty() ? "" : "&") + Encode(key) + "=" + Encode(value);
    curl_easy_setopt(transfer, CURLOPT_COPYPOSTFIELDS, fields.c_str());
  }
}

void Finish(WebRequest::State& request, CURLcode code) {
  long status = 0;
  curl_easy_getinfo(request.transfer, CURLINFO_RESPONSE_CODE, &status);
  WebAnswer& answer = request.answer;
  answer.status = static_cast<int>(status);
  answer.body = std::move(request.body);
  if (code == CURLE_OK)
    answer.result = status >= 400 ? WebResult::HttpError : WebResult::Success;
  else
    answer.result =
        code == CURLE_WRITE_ERROR || code == CURLE_BAD_CONTENT_ENCODING ? WebResult::BadData : WebResult::NoConnection;
  if (answer.result == WebResult::HttpError)
    answer.error = std::move(request.statusLine);
  else if (code != CURLE_OK)
    answer.error = curl_easy_strerror(code);
  request.done = true;
  request.Release();
}

Request Make(std::string address, Form form, float timeLimit) {
  auto request = std::make_shared<WebRequest::State>();
  request->address = std::move(address);
  request->form = std::move(form);
  request->madeIn = Time::FrameCount();
  if (!reachable || request->address.empty()) {
    request->failure = offline;
  } else if (IsLocal(*request)) {
    request->due = Time::Real() + std::min(delay, timeLimit);
    if (delay > timeLimit) request->failure = late;
  }
  return request;
}

WebRequest Send(std::string address, Form form, bool posts, float timeLimit) {
  const Request request = Make(std::move(address), std::move(form), timeLimit);
  if (request->failure.empty() && !IsLocal(*request)) {
    Prepare(request, posts, timeLimit);
    curl_multi_add_handle(Transfers(), request->transfer);
  }
  requests.push_back(request);
  return WebRequest(request);
}

void AnswerInside(WebRequest::State& request) {
  if (request.failure.empty())
    request.answer = AnswerLocally(request.address, request.form);
  else
    request.answer = {.result = WebResult::NoConnection, .status = 0, .body = {}, .error = request.failure};
  request.done = true;
  request.Release();
}

}  // namespace

WebRequest Get(std::string address, float timeLimit) { return Send(std::move(address), {}, false, timeLimit); }
WebRequest Post(std::string address, Form form, float timeLimit) {
  return Send(std::move(address), std::move(form), true, timeLimit);
}

WebAnswer GetNow(std::string address, float timeLimit) {
  const Request request = Make(std::move(address), {}, timeLimit);
  if (!request->failure.empty() || IsLocal(*request)) {
    AnswerInside(*request);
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
      request->failure = offline;
      request->due = 0;
    }
}
bool IsReachable() { return reachable; }
void SetDelay(float seconds) { delay = seconds; }

std::string Encode(std::string_view value) {
  std::string out;
  for (char c : value)
    if (std::isalnum(static_cast<unsigned char>(c)) || std::string_view("-._~").find(c) != std::string_view::npos)
      out += c;
    else
      AppendEncoded(out, c);
  return out;
}

void DeliverAnswers() {
  if (requests.empty()) return;
  int running = 0;
  curl_multi_perform(Transfers(), &running);
  for (int left = 0; CURLMsg* message = curl_multi_info_read(Transfers(), &left);) {
    if (message->msg != CURLMSG_DONE) continue;
    WebRequest::State* request = nullptr;
    curl_easy_getinfo(message->easy_handle, CURLINFO_PRIVATE, &request);
    const CURLcode code = message->data.result;
    Finish(*request, code);
  }
  const std::vector<Request> snapshot = requests;
  for (const Request& request : snapshot) {
    const bool inside = IsLocal(*request) || !request->failure.empty();
    if (!request->done && inside && request->madeIn < Time::FrameCount() && request->due <= Time::Real())
      AnswerInside(*request);
    if (!request->done) continue;
    std::erase(requests, request);
    for (const auto& listener : std::exchange(request->listeners, {}))
      if (!listener.owned || listener.owner)
        Guarded(listener.owner.Get(), "answer", [&] { listener.call(request->answer); });
  }
}

}  // namespace Web

}  // namespace engine
