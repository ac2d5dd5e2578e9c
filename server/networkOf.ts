import { isIPv6 } from "node:net";

/** Whoever has one IPv6 address has billions of them: those with the same first half count as one. */
export function networkOf(address: string): string {
  if (!isIPv6(address) || address.includes(".")) return address;
  const [start, end] = address.split("::");
  const groups = start ? start.split(":") : [];
  if (end !== undefined) while (groups.length < 8 - (end ? end.split(":").length : 0)) groups.push("0");
  return groups.slice(0, 4).join(":");
}
