/** Result codes of answers. */
export const ResultCode = {
  success: 0,
  /** Makes the game log in again. */
  unknownToken: 100,
  notLoggedIn: 200,
  badPackage: 1000,
  badSignature: 1001,
  unknownCall: 1002,
  tooManyRequests: 1003,
  serverFault: 1004,
  badLoginType: 2002,
  badLogin: 2003,
  tooManyLogins: 2005,
  badRoleData: 3001,
  tooMuchRoleData: 3003,
} as const;

/** Ends a call with an error code. */
export class Refusal extends Error {
  constructor(
    readonly code: number,
    reason: string,
    readonly httpStatus = 200,
  ) {
    super(reason);
  }
}
