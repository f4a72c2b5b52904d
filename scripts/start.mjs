import { buildSite } from './site.mjs';
import { fail, finished, install, port, readSettings, requireFreePort, serve } from './tools.mjs';

readSettings();
await requireFreePort(port(), 'start');
await install();
if (await buildSite('dist', process.env.ENV || 'production')) {
  fail('The app could not be built: see above.');
}
process.exitCode = await finished(serve());
