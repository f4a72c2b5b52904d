import { useEffect } from 'react';

import { TapShield } from '#/components/TapShield';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { trackingScreen, trackPress } from '#/services/tracking';

import { ChatPage } from '../frame/ChatPage';
import type { PracticePageProps } from '../page';
import { ListeningRows } from './ListeningRows';
import { isAsked, type Row } from './logic/exercise';
import { PracticeListeningFooter } from './PracticeListeningFooter';
import type { MixListenData } from './records';
import { useServiceChat } from './use-service-chat';

/** Converts a row of the chat for a problem report. */
const toReported = (row: Row) => ({
  title: isAsked(row) ? row.question.data.question : row.text,
  isUser: !isAsked(row) && row.isUser,
});

const SCREEN = SCREEN_TRACKING.DELI_PRACTICE_LIS_EXERCISE;

/** The listening exercise. The tutor asks questions about sentences that the learner hears. */
export function PracticeListeningScreen(props: PracticePageProps<MixListenData>) {
  const { data, handleNext, handleClose } = props;
  const chat = useServiceChat(props);
  useEffect(() => trackingScreen(SCREEN), []);

  return (
    <>
      <ChatPage
        title="Luyện nghe"
        position={chat.at + 1}
        questions={chat.questions.length}
        handleClose={() => {
          handleClose();
          trackPress(SCREEN, 'exit_deli_practice_lis');
        }}
        report={{
          screenName: 'MIX_LISTEN',
          dataChat: chat.rows.map(toReported).reverse(),
          customAddonText: { data },
        }}
        moment={`${chat.rows.length} ${chat.phase} ${chat.isHintShown}`}
        rows={<ListeningRows chat={chat} avatar={data.avatar} />}
        footer={
          <PracticeListeningFooter
            chat={chat}
            onFinish={() => {
              handleNext(false);
              trackPress(SCREEN, 'complete_deli_practice_lis');
            }}
          />
        }
      />
      <TapShield key={chat.at} />
      {chat.player}
    </>
  );
}
