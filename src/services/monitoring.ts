import { monitoringClient } from '#/platform/reporting/monitoring-client';

import { logLocally } from './local-log';

type Attributes = Record<string, unknown>;

/** Attributes of a monitored action: the part of the app that it belongs to, and what triggered it. */
export interface Step {
  service: string;
  interaction_flow?: string;
  source?: string;
}

const log = (what: string, details: unknown, sending?: Promise<void>) =>
  logLocally('monitoring', what, details, sending);

/**
 * Real-user monitoring: reports which screens learners see, how long actions take, and what fails. The
 * functions return at once and never throw. In a build without a key for the service, the data only goes to
 * the local log.
 */
export const monitoring = {
  startAction(name: string, attributes: Step & Attributes) {
    log(`start ${name}`, attributes, monitoringClient?.startAction(name, attributes));
  },
  stopAction(name: string, attributes: Step & Attributes) {
    log(`stop ${name}`, attributes, monitoringClient?.stopAction(name, attributes));
  },
  addAction(name: string, attributes: Step & Attributes) {
    log(name, attributes, monitoringClient?.addAction(name, attributes));
  },
  /** Reports a press that needs no attributes besides its name. */
  addTap(name: string) {
    log(`tap ${name}`, undefined, monitoringClient?.addTap(name));
  },
  addError(name: string, attributes: Attributes) {
    log(`error ${name}`, attributes, monitoringClient?.addError(name, attributes));
  },
  startView(name: string, attributes: Attributes = {}) {
    log(`view ${name}`, attributes, monitoringClient?.startView(name, attributes));
  },
  stopView(name: string, attributes: Attributes = {}) {
    log(`left ${name}`, attributes, monitoringClient?.stopView(name, attributes));
  },
  setUser(user: Attributes) {
    log('user', user, monitoringClient?.setUser(user));
  },
  setAttribute(name: string, value: unknown) {
    log(`attribute ${name}`, value, monitoringClient?.setAttribute(name, value));
  },
};
