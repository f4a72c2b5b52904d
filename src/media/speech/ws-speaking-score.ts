import { SAMPLE_RATE } from '#/constants/media';
import { settings } from '#/constants/settings';
import { plainText } from '#/utils/texts';

const SOUND = `content-type=audio/x-raw,layout=interleaved,rate=${SAMPLE_RATE},format=(string)S16LE,channels=1`;

/**
 * Encodes the text for the address. Commas separate the address's parameters, so a comma that would begin a
 * new parameter is dropped.
 */
const inAddress = (text: string) =>
  encodeURI(
    plainText(text)
      .toLowerCase()
      .replace(/,[\s,]*(?=[\w-]+\s*=)/g, (commas) => commas.replaceAll(',', '')),
  )
    .replaceAll('#', '%23')
    .replaceAll('&', '%26');

/** Opens the connection that scores the pronunciation of a text while the learner says it. */
export function wsSpeakingScore(base: string, text: string) {
  const start = encodeURI(`${base}/client/ws/gop?${SOUND},raw_text=`);
  const end = encodeURI(`,single_sentence=false,token=${settings.SCORING_TOKEN}`);
  return new WebSocket(start + inAddress(text) + end);
}
