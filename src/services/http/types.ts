/** A 2xx reply: the body's members, and the path that was asked. */
export interface ApiResponse<Data = unknown> {
  /** The server's own code: 200 is success, 201 a refused step, 429 the day's quota used up. */
  status?: number | string;
  message?: string;
  data: Data;
  success?: boolean;
  url: string;
}

/** The transport's own account of a reply. */
export interface RawReply {
  status?: number;
  data: unknown;
  /** By lower-case name. */
  headers: Record<string, string>;
  problem?: Problem;
}

export type Problem =
  | 'TIMEOUT_ERROR'
  | 'NETWORK_ERROR'
  | 'CLIENT_ERROR'
  | 'SERVER_ERROR'
  /** A 502, 503 or 504: what stands before the server has answered in its place. */
  | 'SERVER_AWAY'
  /** The learner has signed out since the request went out: its answer is nobody's any more. */
  | 'SESSION_ENDED';

/** A failed call: the body's members where there was a body, and the transport's problem. */
export interface ApiError {
  status?: number | string;
  message?: string;
  data?: unknown;
  url?: string;
  problem?: Problem;
}

/**
 * Whatever `onFail` may be handed: a refusing reply, an error, or the raw reply of a 401. Its
 * `message` is always the server's, and may be shown.
 */
export interface Failure extends ApiError {
  /** What has gone wrong in the app itself. For reports: no learner reads it. */
  cause?: string;
}
