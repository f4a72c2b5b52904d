/** @jest-environment node */
import { existsSync } from 'node:fs';

import { XML, type ExportedConfig } from 'expo/config-plugins';

import { dependencies } from '../package.json';
import withoutSharedScreen from './no-shared-screen';

interface Service {
  $: Record<string, string>;
}

/** The services with which a package could keep working while the learner uses another app. */
async function lastingServices(name: string) {
  const path = `node_modules/${name}/android/src/main/AndroidManifest.xml`;
  if (!existsSync(path)) return [];
  const { manifest } = (await XML.readXMLAsync({ path })) as unknown as {
    manifest: { $?: { package?: string }; application?: { service?: Service[] }[] };
  };
  return (manifest.application ?? [])
    .flatMap(({ service = [] }) => service)
    .filter(({ $ }) => $['android:foregroundServiceType'])
    .map(({ $ }) => $['android:name']!.replace(/^\./, `${manifest.$?.package}.`));
}

it('removes each service that Google Play may refuse', async () => {
  const found = (await Promise.all(Object.keys(dependencies).map(lastingServices))).flat();
  expect(found).not.toEqual([]);

  const application = { $: { 'android:name': '.MainApplication' }, service: [] };
  const modResults = { manifest: { $: {}, application: [application] } };
  const config: ExportedConfig = withoutSharedScreen({ name: 'app', slug: 'app' });
  await config.mods!.android!.manifest!({ ...config, modResults, modRequest: {} } as never);
  expect(modResults.manifest.$).toHaveProperty(['xmlns:tools']);
  expect(application.service).toEqual(
    found.map((name) => ({ $: { 'android:name': name, 'tools:node': 'remove' } })),
  );
});
