#pragma once
#include <string>
#include <string_view>

// AES-128-CBC with PKCS#7 over bytes. Key and start value have 16 bytes each.
namespace engine {

std::string Encrypt(std::string_view bytes, std::string_view key, std::string_view start);
// Throws std::runtime_error when the bytes are cut off or were made with another key: never half a text. One wrong key
// in some 250 passes by chance and gives bytes without meaning, which whoever reads them finds.
std::string Decrypt(std::string_view bytes, std::string_view key, std::string_view start);

std::string ToBase64(std::string_view bytes);
std::string FromBase64(std::string_view text);  // throws std::runtime_error

}  // namespace engine
