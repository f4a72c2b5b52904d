import { settings } from '#/constants/settings';

type Attributes = Record<string, unknown>;

/**
 * What a monitoring service must offer. Each promise resolves when the service's own client has accepted the
 * call. That client sends the data later.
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

/** A script that blocks the screen for longer than this many milliseconds is reported. */
const LONG_TASK = 100;

/**
 * Matches URLs that contain a secret, such as the phone's push token or a token for the speaking club. These
 * URLs aren't reported.
 */
const SECRET = /[?&](authentication|\w*token)=/;

async function start() {
  // Lets the app draw its first frame before the monitoring library loads.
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
          // Failed requests have no URL here. They can't be checked for secrets, so they aren't reported.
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
  // Every call below rejects with the same error, so it needn't be handled here.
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

/** Absent if the build has no keys for the service. */
export const monitoringClient =
  settings.KEY_DATA_DOG && settings.ID_DATA_DOG ? makeClient() : undefined;
