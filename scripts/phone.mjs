import { networkInterfaces } from 'node:os';

import {
  fail,
  finished,
  install,
  locate,
  port,
  readSettings,
  requireFreePort,
  serve,
  start,
} from './tools.mjs';

const [, , platform, ...rest] = process.argv;

readSettings();
if (platform === 'ios' && !locate('xcodebuild')) {
  fail('Building for iOS needs a Mac with Xcode.');
}
if (platform === 'android' && !process.env.ANDROID_HOME && !locate('adb')) {
  fail('Building for Android needs the Android SDK: install Android Studio and set ANDROID_HOME.');
}

/** The address at which phones in the same network find this machine. */
const address = Object.values(networkInterfaces())
  .flat()
  .find(({ family, internal }) => family === 'IPv4' && !internal)?.address;
const local = `http://${address ?? 'localhost'}:${port()}`;

await requireFreePort(port(), `run ${platform}`, { network: true });
await install();
const server = serve({ network: true });
const env = {
  EXPO_NO_TELEMETRY: '1',
  ENV: process.env.ENV || 'development',
  API_URL: process.env.API_URL || local,
  API_PRONOUNCE: process.env.API_PRONOUNCE || local,
};
console.log(`The app will talk to ${env.API_URL}`);
process.exitCode = await finished(start('expo', [`run:${platform}`, ...rest], { env }));
server.kill();
