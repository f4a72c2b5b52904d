import { settings } from '#/constants/settings';

type Attributes = Record<string, unknown>;

/**
 * What a monitoring service must offer. Its calls return at once; a promise ends when the service's
 * own client has taken the call over, which then sends it.
 */
export interface MonitoringClient {
  startAction(name: string, attributes: Attributes): Promise<void>;
  stopAction(name: string, attributes: Attributes): Promise<void>;
  addAction(name: string, attributes: Attributes): Promise<void>;
  addTap(name: string): Promise<void>;
  addError(name: string, attributes: Attributes): Promise<void>;
  startView(name: string, attributes: Attributes): Promise<void>;
  stopView(name: string, attributes: Attributes): Promise<void>;
  setUser(user: Attributes): Promise<void>;
  setAttribute(name: string, value: unknown): Promise<void>;
}

/** A script that blocks the screen for longer (ms) is reported. */
const LONG_TASK = 100;

/** The club's lines hold the learner's pass in their address, the end of pushes the phone's token. */
const SECRET = /[?&](authentication|\w*token)=/;

async function start() {
  // The first frame does not wait for the service.
  await new Promise((resolve) => requestIdleCallback(resolve, { timeout: 2000 }));
  const kit = await import('@datadog/mobile-react-native');
  const { KEY_DATA_DOG, ID_DATA_DOG, ENV } = settings;
  await kit.DdSdkReactNative.initialize(
    new kit.CoreConfiguration(KEY_DATA_DOG, ENV, kit.TrackingConsent.GRANTED, {
      site: 'US5',
      uploadFrequency: kit.UploadFrequency.FREQUENT,
      batchSize: kit.BatchSize.SMALL,
      verbosity: kit.SdkVerbosity.DEBUG,
      rumConfiguration: new kit.RumConfiguration(ID_DATA_DOG, true, true, true, {
        longTaskThresholdMs: LONG_TASK,
        nativeCrashReportEnabled: true,
        resourceEventMapper(event) {
          // A request that failed doesn't tell its address.
          const address = event.resourceContext?.responseURL;
          return address && !SECRET.test(address) ? event : null;
        },
      }),
    }),
  );
  return kit;
}

function makeClient(): MonitoringClient {
  const starting = start();
  // Each call reports its own failure.
  starting.catch(() => {});
  return {
    async startAction(name, attributes) {
      const time = Date.now();
      const { DdRum, RumActionType } = await starting;
      await DdRum.startAction(RumActionType.CUSTOM, name, attributes, time);
    },
    async stopAction(name, attributes) {
      const time = Date.now();
      const { DdRum, RumActionType } = await starting;
      await DdRum.stopAction(RumActionType.CUSTOM, name, attributes, time);
    },
    async addAction(name, attributes) {
      const time = Date.now();
      const { DdRum, RumActionType } = await starting;
      await DdRum.addAction(RumActionType.CUSTOM, name, attributes, time);
    },
    async addTap(name) {
      const time = Date.now();
      const { DdRum, RumActionType } = await starting;
      await DdRum.addAction(RumActionType.TAP, name, {}, time);
    },
    async addError(name, attributes) {
      const time = Date.now();
      const { DdRum, ErrorSource } = await starting;
      await DdRum.addError(name, ErrorSource.CUSTOM, '', attributes, time);
    },
    async startView(name, attributes) {
      const time = Date.now();
      const { DdRum } = await starting;
      await DdRum.startView(name, name, attributes, time);
    },
    async stopView(name, attributes) {
      const time = Date.now();
      const { DdRum } = await starting;
      await DdRum.stopView(name, attributes, time);
    },
    async setUser({ id, ...extraInfo }) {
      const { DdSdkReactNative } = await starting;
      if (id) await DdSdkReactNative.setUserInfo({ id: String(id), extraInfo });
      else await DdSdkReactNative.addUserExtraInfo(extraInfo);
    },
    async setAttribute(name, value) {
      const { DdSdkReactNative } = await starting;
      await DdSdkReactNative.addAttribute(name, value);
    },
  };
}

/** Absent while the build has no keys for the service. */
export const monitoringClient =
  settings.KEY_DATA_DOG && settings.ID_DATA_DOG ? makeClient() : undefined;
