import { everyExercise } from '../features/lessons/lesson-base/every-exercise';
import { everyWorld } from '../features/roads/role-play-world/every-world';
import { everyStudyLesson } from '../features/study/study-lessons/course/every-lesson';
import { everySituation } from '../features/talks/ai-tutor/every-situation';
import { lessonMedia } from './lesson-media';

const collect = () => {
  const said = { inClips: new Set<string>(), byVoice: new Set<string>() };
  const voice = (text: string) => (said.byVoice.add(text), '');
  const noting = {
    ...lessonMedia(() => ''),
    clip: (_scene: string, sentence: string) => (said.inClips.add(sentence), ''),
    voice,
    line: voice,
    picture: () => '',
    filmedTalk: () => '',
    survey: () => '',
  };
  everyExercise(noting);
  everyStudyLesson(noting);
  everySituation(noting);
  everyWorld(noting);
  return said;
};

let known: ReturnType<typeof collect> | undefined;

/**
 * All texts that the course's clips and voices say. The first call takes a moment, because it collects them.
 */
export const allSaid = () => (known ??= collect());
