import { SAMPLE_RATE } from '#/constants/media';
import { settings } from '#/constants/settings';

const SOUND = `content-type=audio/x-raw,layout=interleaved,rate=${SAMPLE_RATE},format=(string)S16LE,channels=1`;

/**
 * The text as the address can hold it. Commas part the parameters: one that would begin a new
 * parameter is dropped.
 */
const inAddress = (text: string) =>
  encodeURI(
    text
      .trim()
      .toLowerCase()
      .replace(/,[\s,]*(?=[\w-]+\s*=)/g, (commas) => commas.replaceAll(',', '')),
  )
    .replaceAll('#', '%23')
    .replaceAll('&', '%26');

/** Opens the connection that scores how a text is said, while it is being said. */
export function wsSpeakingScore(base: string, text: string) {
  const start = encodeURI(`${base}/client/ws/gop?${SOUND},raw_text=`);
  const end = encodeURI(`,single_sentence=false,token=${settings.SCORING_TOKEN}`);
  return new WebSocket(start + inAddress(text) + end);
}
