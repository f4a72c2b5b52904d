interface Meeting {
  /** The address of the voice call's server, including the protocol. */
  url: string;
  room: string;
}

/** The options of a room's voice call, with the names that the call's server gives them. */
export function handleGetOption({ url, room }: Meeting) {
  const domain = url.replace(/^https?:\/\//, '');
  const [host] = domain.split(/[:/]/);
  return {
    hosts: { domain, anonymousdomain: `guest.${domain}`, muc: `conference.${domain}` },
    bosh: `${url}/http-bind`,
    serviceUrl: `${url}/http-bind?room=${encodeURIComponent(room)}`,

    startAudioOnly: true,
    disableAP: true,
    disableAEC: false,
    disableNS: false,
    disableAGC: true,
    disableHPF: false,
    opusMaxAverageBitrate: 128000,
    enableOpusRed: true,
    stereo: true,
    audioQuality: { opusMaxAverageBitrate: 128000, stereo: true },
    enableNoAudioDetection: false,
    enableNoisyMicDetection: false,
    enableTalkWhileMuted: false,

    p2p: { enabled: true, stunServers: [{ urls: `stun:${host}:443` }] },
    channelLastN: -1,
    disableSimulcast: true,
    enableLayerSuspension: true,
    flags: { receiveMultipleVideoStreams: true },

    enableUserRolesBasedOnToken: true,
    enableWelcomePage: true,
    welcomePage: { disabled: false },
    defaultLocalDisplayName: 'me',
    defaultRemoteDisplayName: 'Fellow Jitster',
    defaultLogoUrl: 'images/watermark.svg',
    deeplinking: { desktop: {}, hideLogo: false, disabled: false, android: {}, ios: {} },
    mouseMoveCallbackInterval: 1000,

    testing: {},
    analytics: { scriptURLs: [] },
    toolbarConfig: {},
    prejoinConfig: {},
    disabledSounds: [],
    e2ee: {},
    transcription: {},
    recordingService: {},
    liveStreaming: {},
    speakerStats: {},
    deploymentInfo: {},
  };
}
