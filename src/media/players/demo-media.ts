import { settings } from '#/constants/settings';

const media = (name: string) => `${settings.API_URL}/media/${name}`;

/** The files that the demo pages play. */
export const demoMedia = {
  talk: media('weekend.mp3'),
  video: media('good-morning.mp4'),
  talkVideo: media('weekend.mp4'),
  missing: media('no-such-file.mp3'),
};

export const talkLines = [
  { start_time: 0, end_time: 3300, script_en: 'Good morning! How was your weekend?' },
  {
    start_time: 3300,
    end_time: 7400,
    script_en: 'It was great. I went to the beach with my family.',
  },
  { start_time: 7400, end_time: 11400, script_en: 'That sounds lovely. Did you swim in the sea?' },
  { start_time: 11400, end_time: 14850, script_en: 'Yes, but the water was very cold!' },
];
