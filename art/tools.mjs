// The drawing tools are no dependencies of the app. They live in a folder of their own:
//   npm install --prefix <folder> sharp opentype.js @iconify-json/fluent-emoji
//   ART_TOOLS=<folder> node art/draw.mjs
import { createRequire } from 'node:module';
import { resolve } from 'node:path';

export function tool(name) {
  const folder = process.env.ART_TOOLS;
  if (!folder) {
    throw new Error(
      'Set ART_TOOLS to a folder with the drawing tools: npm install --prefix <folder> sharp opentype.js @iconify-json/fluent-emoji',
    );
  }
  return createRequire(resolve(folder, 'package.json'))(name);
}
