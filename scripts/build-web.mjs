/*
 * Builds the site and exits with the build's result.
 */
import { buildSite } from './site.mjs';
import { install, readSettings } from './tools.mjs';

const [, , folder] = process.argv;

await install();
readSettings();
// An empty ENV also means production.
process.exitCode = await buildSite(folder, process.env.ENV || 'production');
