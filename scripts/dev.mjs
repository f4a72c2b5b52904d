import { install, port, readSettings, requireFreePort, start } from './tools.mjs';

readSettings();
await requireFreePort(port(), 'run dev');
await install();

const server = start('tsx', ['watch', '--clear-screen=false', 'server/index.ts']);
const bundler = start('expo', ['start', '--web', '--localhost', ...process.argv.slice(2)], {
  env: {
    EXPO_NO_TELEMETRY: '1',
    ENV: process.env.ENV || 'development',
    API_URL: process.env.API_URL || `http://localhost:${port()}`,
    API_PRONOUNCE: process.env.API_PRONOUNCE || `http://localhost:${port()}`,
  },
});

// Neither the server nor the bundler is of use alone, so when one ends, the other is stopped.
server.on('close', () => bundler.kill());
bundler.on('close', () => server.kill());
