import { DragDropWord } from './DragDropWord';
import type { PracticeDetail } from './exercise';
import { LearnMeaning } from './LearnMeaning';
import { ListenWord } from './ListenWord';

interface Props {
  data: PracticeDetail;
  toNextModule: () => void;
}

/** Shows one exercise of a review, depending on its type. */
export function Exercise({ data, toNextModule }: Props) {
  switch (data.type) {
    case 'SHUFFLE_SENTENCE':
      return <DragDropWord data={data} toNextModule={toNextModule} />;
    case 'LISTENING':
      return <ListenWord data={data} toNextModule={toNextModule} />;
    case 'LEARNING_MEANING':
      return <LearnMeaning data={data} toNextModule={toNextModule} />;
  }
}
