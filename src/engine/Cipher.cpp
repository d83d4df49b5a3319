/*
 * Wraps OpenSSL's AES and SHA-256 and turns bytes into Base64 or Base32 text and back. Encrypt and
 * Decrypt share one routine that differs only in a flag and an error text. Input that cannot be
 * decoded ends in an exception, not in a partial result. Strings serve as plain byte buffers here,
 * so zero bytes are allowed in them.
 */
#include "engine/Cipher.h"

#include <openssl/evp.h>

#include <memory>
#include <new>
#include <stdexcept>

namespace engine {

namespace {

const unsigned char* Bytes(std::string_view text) { return reinterpret_cast<const unsigned char*>(text.data()); }
unsigned char* Bytes(std::string& text) { return reinterpret_cast<unsigned char*>(text.data()); }

std::string Run(bool encrypts, std::string_view bytes, std::string_view key, std::string_view start) {
  // The library gets bare pointers and reads 16 bytes from each, so shorter strings must be
  // stopped here.
  if (key.size() != 16 || start.size() != 16) throw std::runtime_error("key and start value need 16 bytes each");
  const std::unique_ptr<EVP_CIPHER_CTX, void (*)(EVP_CIPHER_CTX*)> cipher(EVP_CIPHER_CTX_new(), &EVP_CIPHER_CTX_free);
  // Padding adds 1 to 16 bytes: 15 bytes become 16, but 16 become 32. The surplus is cut off at
  // the end.
  std::string out(bytes.size() + 16, '\0');
  int length = 0, rest = 0;
  // Nothing else can be wrong so early, and no file must count as damaged for it.
  if (!cipher || !EVP_CipherInit_ex(cipher.get(), EVP_aes_128_cbc(), nullptr, Bytes(key), Bytes(start), encrypts))
    throw std::bad_alloc();
  // The last block comes out of the second call, written behind what the first one produced. When
  // decrypting, that call also checks the padding, which is how a wrong key usually shows.
  if (!EVP_CipherUpdate(cipher.get(), Bytes(out), &length, Bytes(bytes), static_cast<int>(bytes.size())) ||
      !EVP_CipherFinal_ex(cipher.get(), Bytes(out) + length, &rest))
    throw std::runtime_error(encrypts ? "cannot be encrypted" : "damaged, or made with another key");
  out.resize(length + rest);
  return out;
}

}  // namespace

std::string Encrypt(std::string_view bytes, std::string_view key, std::string_view start) {
  return Run(true, bytes, key, start);
}
std::string Decrypt(std::string_view bytes, std::string_view key, std::string_view start) {
  return Run(false, bytes, key, start);
}

Sha256::Sha256() : sum(EVP_MD_CTX_new(), EVP_MD_CTX_free) { EVP_DigestInit_ex(sum.get(), EVP_sha256(), nullptr); }

Sha256& Sha256::Add(std::string_view bytes) {
  EVP_DigestUpdate(sum.get(), bytes.data(), bytes.size());
  return *this;
}

std::string Sha256::Digits() {
  unsigned char bytes[32];
  // This closes the sum: nothing can be added afterwards, and the digits can be asked for only
  // once.
  EVP_DigestFinal_ex(sum.get(), bytes, nullptr);
  std::string digits;
  for (const unsigned char byte : bytes) (digits += "0123456789abcdef"[byte >> 4]) += "0123456789abcdef"[byte & 15];
  return digits;
}

std::string ToBase64(std::string_view bytes) {
  // Each started group of 3 bytes takes 4 letters: 4 bytes give 8, plus one place for the zero.
  std::string text((bytes.size() + 2) / 3 * 4 + 1, '\0');  // the library ends it with a zero
  text.resize(EVP_EncodeBlock(Bytes(text), Bytes(bytes), static_cast<int>(bytes.size())));
  return text;
}

std::string FromBase64(std::string_view text) {
  std::string bytes(text.size() / 4 * 3, '\0');
  const size_t end = text.find('=');
  const size_t padding = end == text.npos ? 0 : text.size() - end;
  const bool fits = text.size() % 4 == 0 && padding <= 2 && text.find_first_not_of('=', end) == text.npos;
  if (!fits || EVP_DecodeBlock(Bytes(bytes), Bytes(text), static_cast<int>(text.size())) < 0)
    throw std::runtime_error("no Base64 text");
  // The library decodes each '=' as zero bits and still counts full groups: "TQ==" gives 3 bytes,
  // of which 2 are dropped, leaving "M".
  bytes.resize(bytes.size() - padding);
  return bytes;
}

namespace {
constexpr std::string_view digitsOf32 = "ABCDEFGHIJKLMNOPQRSTUVWXYZ234567";
}

std::string ToBase32(std::string_view bytes) {
  std::string text;
  unsigned pending = 0;
  int bits = 0;
  for (const char byte : bytes) {
    pending = pending << 8 | static_cast<unsigned char>(byte);
    // Takes 5 bits at a time from the top of those not yet written. The byte 255 gives 31, '7',
    // and leaves 3 bits.
    for (bits += 8; bits >= 5; bits -= 5) text += digitsOf32[pending >> (bits - 5) & 31];
  }
  // Zeros fill up the last digit: the 3 bits left of 255 become 28, '4', so the text is "74". No
  // '=' follows.
  if (bits > 0) text += digitsOf32[pending << (5 - bits) & 31];
  return text;
}

std::string FromBase32(std::string_view text) {
  std::string bytes;
  unsigned pending = 0;
  int bits = 0;
  for (const char letter : text) {
    const size_t digit = digitsOf32.find(letter);
    if (digit == digitsOf32.npos) throw std::runtime_error("Invalid Base32 character.");
    pending = pending << 5 | static_cast<unsigned>(digit);
    if ((bits += 5) < 8) continue;
    bits -= 8;
    bytes += static_cast<char>(pending >> bits & 255);
  }
  // Fewer than 8 bits may remain and are dropped; for "74" these are the 2 zeros that ToBase32
  // filled in.
  return bytes;
}

}  // namespace engine
