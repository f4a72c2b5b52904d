type Attributes = Record<string, unknown>;

/** What a monitoring service must offer. Its calls return at once and never throw. */
export interface MonitoringClient {
  startAction(name: string, attributes: Attributes): void;
  stopAction(name: string, attributes: Attributes): void;
  addAction(name: string, attributes: Attributes): void;
  addError(name: string, attributes: Attributes): void;
  startView(name: string, attributes: Attributes): void;
  stopView(name: string, attributes: Attributes): void;
  setUser(user: Attributes): void;
  setAttribute(name: string, value: unknown): void;
}

/** Absent while the build has no key for the service. */
export const monitoringClient = undefined as MonitoringClient | undefined;
