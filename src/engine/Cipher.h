#pragma once
#include <memory>
#include <string>
#include <string_view>

struct evp_md_ctx_st;

namespace engine {

// AES-128-CBC with PKCS#7 over bytes. Key and start value have 16 bytes each.
std::string Encrypt(std::string_view bytes, std::string_view key, std::string_view start);
// Throws std::runtime_error when the bytes are cut off or were made with another key: never half a text. About one
// wrong key in 250 isn't noticed: the caller must check whether the text makes sense.
std::string Decrypt(std::string_view bytes, std::string_view key, std::string_view start);

// The SHA-256 of bytes that may come in pieces.
class Sha256 {
 public:
  Sha256();
  Sha256& Add(std::string_view bytes);
  std::string Digits();  // 64 hexadecimal ones, once all has been added

 private:
  std::unique_ptr<evp_md_ctx_st, void (*)(evp_md_ctx_st*)> sum;
};

std::string ToBase64(std::string_view bytes);
std::string FromBase64(std::string_view text);  // throws std::runtime_error
// Capitals and the digits 2 to 7 alone, so that it can stand in an address as it is.
std::string ToBase32(std::string_view bytes);
std::string FromBase32(std::string_view text);  // throws std::runtime_error

}  // namespace engine
