import { settings } from '#/constants/settings';

/** Where an install came from. */
export interface AttributionData {
  trackerToken?: string;
  trackerName?: string;
  network?: string;
  campaign?: string;
  adgroup?: string;
  creative?: string;
  clickLabel?: string;
  adid?: string;
}

/** What an install-attribution service must offer. */
export interface AttributionClient {
  /** `onReport` is called whenever the service has found out more about where the install came from. */
  start(onReport: (data: AttributionData) => void): Promise<void>;
  stop(): Promise<void>;
  /** `partner` is passed on to the advertising partners. */
  sendEvent(token: string, partner: Record<string, string>): Promise<void>;
}

// Importing this package already calls its native code, so it is only imported when needed.
const load = () => import('react-native-adjust');

const client: AttributionClient = {
  async start(onReport) {
    const { Adjust, AdjustConfig } = await load();
    const config = new AdjustConfig(
      settings.ADJUST_KEY,
      settings.ENV === 'development'
        ? AdjustConfig.EnvironmentSandbox
        : AdjustConfig.EnvironmentProduction,
    );
    if (settings.ADJUST_FACEBOOK_APP_ID) config.setFbAppId(settings.ADJUST_FACEBOOK_APP_ID);
    config.setAttributionCallback((report) => {
      const { trackerToken, trackerName, network, campaign, adgroup, creative, clickLabel } =
        report;
      Adjust.getAdid((adid) =>
        onReport({
          trackerToken,
          trackerName,
          network,
          campaign,
          adgroup,
          creative,
          clickLabel,
          adid: adid ?? undefined,
        }),
      );
    });
    Adjust.initSdk(config);
  },

  async stop() {
    (await load()).Adjust.componentWillUnmount();
  },

  async sendEvent(token, partner) {
    const { Adjust, AdjustEvent } = await load();
    const event = new AdjustEvent(token);
    Object.entries(partner).forEach(([key, value]) => event.addPartnerParameter(key, value));
    Adjust.trackEvent(event);
  },
};

/** Absent if the build has no key for Adjust, the attribution service. */
export const attributionClient = settings.ADJUST_KEY ? client : undefined;
