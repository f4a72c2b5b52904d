// Gives a film a new sound track, and copies its pictures unchanged:
//
//   node write-film.mjs FILM.mp4 OUT.mp4 < samples      16 bits each, 16,000 a second, one channel
//
// This is a process of its own because its packages are only available as ES modules, and because the server
// shouldn't wait for it.
import { registerAacEncoder } from '@mediabunny/aac-encoder';
import {
  ALL_FORMATS,
  AudioSample,
  AudioSampleSource,
  BufferSource,
  BufferTarget,
  EncodedPacketSink,
  EncodedVideoPacketSource,
  Input,
  Mp4OutputFormat,
  Output,
} from 'mediabunny';
import { readFile, rename, writeFile } from 'node:fs/promises';
import { buffer } from 'node:stream/consumers';

const [film, out] = process.argv.slice(2);
const sound = await buffer(process.stdin);

registerAacEncoder();
const input = new Input({ formats: ALL_FORMATS, source: new BufferSource(await readFile(film)) });
const track = await input.getPrimaryVideoTrack();
const output = new Output({
  format: new Mp4OutputFormat({ fastStart: 'in-memory' }),
  target: new BufferTarget(),
});
const pictures = new EncodedVideoPacketSource(track.codec);
const voices = new AudioSampleSource({ codec: 'aac', bitrate: 64_000 });
output.addVideoTrack(pictures);
output.addAudioTrack(voices);
await output.start();

async function copyPictures() {
  const decoderConfig = await track.getDecoderConfig();
  for await (const packet of new EncodedPacketSink(track).packets()) {
    await pictures.add(packet, { decoderConfig });
  }
  pictures.close();
}

async function addSound() {
  const sample = new AudioSample({
    data: new Int16Array(sound.buffer, sound.byteOffset, sound.length / 2),
    format: 's16',
    numberOfChannels: 1,
    sampleRate: 16_000,
    timestamp: 0,
  });
  await voices.add(sample);
  sample.close();
  voices.close();
}

await Promise.all([copyPictures(), addSound()]);
await output.finalize();
// The file only gets its name when it is complete, because the server takes a file with this name for a
// finished film.
await writeFile(`${out}.part`, Buffer.from(output.target.buffer));
await rename(`${out}.part`, out);
