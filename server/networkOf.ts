import { isIPv6 } from "node:net";

/** Network of an address for rate limits: the first half of an IPv6 address, since a client has billions of them. */
export function networkOf(address: string): string {
  if (!isIPv6(address) || address.includes(".")) return address;
  const [start, end] = address.split("::");
  const groups = start ? start.split(":") : [];
  if (end !== undefined) while (groups.length < 8 - (end ? end.split(":").length : 0)) groups.push("0");
  return groups.slice(0, 4).join(":");
}
