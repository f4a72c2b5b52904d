const { createHash } = require('node:crypto');
const { readFileSync } = require('node:fs');
const { createRequire } = require('node:module');
const { compileFunction } = require('node:vm');

const { planChunks } = require('./plan-chunks');

const serializerFile = createRequire(require.resolve('expo/metro-config')).resolve(
  '@expo/metro-config/build/serializer/serializeChunks',
);

/** The hash of the serializer's file for which this patch was written. */
const KNOWN_HASH = '9397fb29f79a8c33';

const sizeOf = (module) => module.output[0].data.code.length;

const lazyImportsOf = (modules) =>
  [...modules]
    .flatMap((module) => [...module.dependencies.values()])
    .filter(({ data, absolutePath }) => data.data.asyncType && absolutePath)
    .map(({ absolutePath }) => absolutePath);

/** Moves the modules of the bundler's chunks to the files that `planChunks` wants them in. */
function arrange(Chunk, allChunks, graph, options) {
  // Leaves out sealed chunks. They belong to web workers, which can't share code with the page.
  const chunks = [...allChunks].filter(({ sealed }) => !sealed);
  const needs = new Map(chunks.map(({ name, deps }) => [name, { modules: deps }]));
  for (const need of needs.values()) {
    need.opens = new Set(lazyImportsOf(need.modules).map((path) => needs.get(path)));
  }

  const { own, shared } = planChunks([...needs.values()], sizeOf);
  for (const [index, chunk] of chunks.entries()) chunk.deps = new Set(own[index]);
  for (const { modules, users } of shared) {
    const file = new Chunk('/shared.js', new Set(), graph, options, true, true);
    file.deps = new Set(modules);
    allChunks.add(file);
    for (const index of users) (chunks[index].sharedFiles ??= []).push(file);
  }
}

/**
 * Makes each lazy import name all files that it needs (see `lazy-import.web.ts`). The hash of a chunk then
 * also covers its shared files.
 */
function nameSharedFiles({ prototype }) {
  const { getAsyncChunkTargets, getComputedPathsForAsyncDependencies } = prototype;

  prototype.getAsyncChunkTargets = function (chunkOf) {
    return new Set([...getAsyncChunkTargets.call(this, chunkOf), ...(this.sharedFiles ?? [])]);
  };

  prototype.getComputedPathsForAsyncDependencies = function (chunkOf, nameOf) {
    const addresses = getComputedPathsForAsyncDependencies.call(this, chunkOf, nameOf);
    for (const [path, address] of Object.entries(addresses ?? {})) {
      const chunk = chunkOf.get(path);
      const base = address.slice(0, -nameOf.get(chunk).length);
      const more = chunk.sharedFiles?.map((file) => base + nameOf.get(file));
      if (more) addresses[path] = [address, ...more];
    }
    return addresses;
  };
}

/**
 * Replaces the bundler's serializer with a copy that follows `planChunks`. The original puts all code that
 * two lazy screens share into one file that runs at the start, and has no setting to change that.
 */
function splitChunksByNeed() {
  const source = readFileSync(serializerFile, 'utf8');
  const hash = createHash('sha256').update(source).digest('hex').slice(0, 16);
  if (hash !== KNOWN_HASH) {
    throw new Error(
      `${serializerFile} has changed. See that ${__filename} still fits it, then set KNOWN_HASH there to ${hash}.`,
    );
  }

  const patch = `
    extractCommonChunk = (...parts) => arrange(Chunk, ...parts);
    // A chunk whose modules have all moved still leads to its shared files.
    removeEmptyChunks = () => {};
  `;
  const copy = {};
  const run = compileFunction(source + patch, ['exports', 'require', 'arrange'], {
    filename: serializerFile,
  });
  run(copy, createRequire(serializerFile), arrange);
  nameSharedFiles(copy.Chunk);
  Object.assign(require(serializerFile), copy);
}

module.exports = { splitChunksByNeed };
