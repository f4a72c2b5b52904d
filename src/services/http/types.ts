/** A 2xx reply: the members of its body, and the path of the request. */
export interface ApiResponse<Data = unknown> {
  /**
   * The status in the body, not the HTTP status: 200 is a success, and everything else a refusal. 429 means
   * that the day's quota is used up.
   */
  status?: number | string;
  message?: string;
  data: Data;
  success?: boolean;
  url: string;
}

/** What `transmit` returns: the server's reply, or only a `problem` if none has come. */
export interface RawReply {
  status?: number;
  data: unknown;
  /** The headers by their names in lower case. */
  headers: Record<string, string>;
  problem?: Problem;
}

export type Problem =
  | 'TIMEOUT_ERROR'
  | 'NETWORK_ERROR'
  | 'CLIENT_ERROR'
  | 'SERVER_ERROR'
  /** HTTP 502, 503 or 504: a proxy has answered, because the server itself can't be reached. */
  | 'SERVER_AWAY'
  /** The learner has signed in or out since the request was sent, so its reply is ignored. */
  | 'SESSION_ENDED';

/** The failure of a request: the members of the reply's body, if it had one, and the kind of `problem`. */
export interface ApiError {
  status?: number | string;
  message?: string;
  data?: unknown;
  url?: string;
  problem?: Problem;
}

/**
 * Everything that a request's `onFail` callback can receive: a refusing reply, an error, or the raw reply of
 * a 401. The `message` always comes from the server, and may be shown to the learner.
 */
export interface Failure extends ApiError {
  /** What has gone wrong in the app itself. It is only for reports, and never shown to the learner. */
  cause?: string;
  /** Whether this is a save that will be sent again. */
  isSentLater?: boolean;
}
