#pragma once
#include <string>

// Where the bundles of each chapter's levels lie: on two servers, each with a set of addresses of its own for players
// in Russia. Index is the chapter's EnumLevelCategory value; one outside the table gets the first chapter's address.
namespace ZARN_QOX::AddressableLink {

std::string GetQMZARNServer(int Index);
std::string GetQMAlternateServer(int Index);

std::string HelperZarnServer(int Index);
std::string HelperAlternateServer(int Index);
std::string HelperRUZarnServer(int Index);
std::string HelperRUAlternateServer(int Index);

}  // namespace ZARN_QOX::AddressableLink
