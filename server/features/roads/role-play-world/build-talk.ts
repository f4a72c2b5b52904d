import type {
  Dialogue,
  DialogueChoice,
  DialogueStage,
} from '../../../../src/features/roads/role-play-world/records';
import type { CourseMedia } from '../../../course/media-for';
import type { Answer, Person, Says, Stage } from './written-world';

/** Turns what a person says into the app's format, in which stages refer to each other by index. */
export function dialogueOf(says: Says, voice: Person['voice'], media: CourseMedia): Dialogue {
  const variant = ([condition, talk]: [string, Says['default']]) => {
    const stages: Record<string, Stage> = Array.isArray(talk) ? { all: { lines: talk } } : talk;
    const names = Object.keys(stages);
    const placeOf = (name?: string) => (name === undefined ? undefined : names.indexOf(name));

    const choice = ({ text, picture, to, effects, score }: Answer): DialogueChoice => ({
      text,
      image: picture && media.picture(picture),
      nextStage: placeOf(to),
      effects,
      score: score && { start: score[0], end: score[1] },
    });
    const stage = (written: Stage): DialogueStage => ({
      message: written.lines.map(([text, text_translate]) => ({
        text,
        audio: media.line(text, voice),
        text_translate,
      })),
      choices: written.answers?.map(choice),
      nextStage: placeOf(written.to),
      effects: written.effects,
      onComplete: written.onComplete,
      ...openingOf(written, media),
    });
    return { condition, stages: Object.values(stages).map(stage) };
  };
  return { conditions: Object.entries(says).map(variant) };
}

function openingOf({ sentence, freeTalk }: Stage, media: CourseMedia): DialogueStage {
  if (sentence) return { open_function: 'check_speak_asr', asr_text: sentence };
  if (!freeTalk) return {};
  return {
    open_function: 'quibo',
    id: freeTalk.id,
    rive_quibo_bg: media.figure(freeTalk.view),
    rive_quibo_char: media.figure(freeTalk.figure),
  };
}
