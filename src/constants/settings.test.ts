import { settings } from './settings';

jest.mock('expo-constants', () => ({
  expoConfig: {
    extra: { API_URL: 'https://api.test/', MEETING_URL: 'https://meet.test/rooms/' },
  },
}));

it('adds paths to addresses that end with a slash', () => {
  const { DOMAIN_SOCKET, MEETING_URL, PRIVACY_POLICY_LINK } = settings;
  expect([DOMAIN_SOCKET, MEETING_URL, PRIVACY_POLICY_LINK]).toEqual([
    'wss://api.test',
    'https://meet.test/rooms',
    'https://api.test/privacy',
  ]);
});
