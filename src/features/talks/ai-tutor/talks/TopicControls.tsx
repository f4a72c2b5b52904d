import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';

import { TooltipCustom, type TooltipCustomHandle } from '#/components/tooltip/TooltipCustom';
import { latestTurn } from '#/features/talks/voice-chat/chat-bubble';
import { RecordRow } from '#/features/talks/voice-chat/RecordRow';
import type { VoiceChat } from '#/features/talks/voice-chat/types';
import { ButtonTranslate } from '#/features/talks/voice-chat/typing/ButtonTranslate';
import {
  FooterTransalte,
  type FooterTransalteHandle,
} from '#/features/talks/voice-chat/typing/FooterTransalte';
import { IDEA_SCREEN } from '#/features/talks/voice-chat/typing/idea-screen';
import { MicToast } from '#/media/record-buttons/mic-set';
import { trackPress } from '#/services/tracking';

import type { AITalkingParams } from '../situations';
import { IdeaBox } from './IdeaBox';
import { pressHint } from './tracking';

const TRANSLATE_HINT = 'Khi chưa biết diễn đạt ý tưởng bằng tiếng Anh, bạn có thể chọn Dịch';

/** What takes the record row's place: the typing box, or what it has brought. */
interface Aid {
  mode: 'type' | 'read';
  /** The learner's turn after which it was opened. */
  after?: number;
}

interface Props {
  chat: VoiceChat;
  params: Partial<AITalkingParams>;
  /** The learner has been shown all buttons that they are to be shown. */
  onIntroduced: () => void;
}

/** Where the learner speaks, and in lessons may type in Vietnamese what to say. */
export function TopicControls({ chat, params, onIntroduced }: Props) {
  const { isFromLearnfeed = false, data: topic = {} } = params;
  const [aid, setAid] = useState<Aid>();
  const tooltip = useRef<TooltipCustomHandle>(null);
  const panel = useRef<FooterTransalteHandle>(null);

  // A translation helps until it has been said, and understood.
  const heard = latestTurn(chat.rows)?.idNow;
  const mode = aid && aid.after === heard && !chat.isFooterIn ? aid.mode : 'speak';
  // Before the next frame, which would show two record buttons.
  useLayoutEffect(() => {
    if (mode !== 'read') panel.current?.handleHide();
  }, [mode]);

  const canTranslate = isFromLearnfeed && !!topic.is_show_translate_button;

  const introduce = useEffectEvent(() => {
    if (canTranslate && topic.is_show_translate_tooltip)
      tooltip.current?.handleShowTooltip(TRANSLATE_HINT);
    else onIntroduced();
  });
  useEffect(() => introduce(), []);

  function toggleTyping(isOpen: boolean) {
    trackPress(IDEA_SCREEN, 'dich_ca_nhan');
    tooltip.current?.handleHide();
    // The record button goes, and its take with it: it won't tell.
    chat.setRecording(false);
    setAid(isOpen ? { mode: 'type', after: heard } : undefined);
  }

  const microphone = {
    isFullWidth: true,
    // It shows late only at first, when the learner has something to read.
    isSleep: chat.rows.length < 2,
    isDisabled: chat.isBusy || chat.isFinished,
    onRecordingSuccess: chat.isReplyReceived,
    onStatusRecordingChange(isOn: boolean) {
      panel.current?.setDisableAudioPlay(isOn);
      chat.setRecording(isOn);
    },
  };

  return (
    <>
      {mode === 'speak' && (
        <RecordRow
          chat={chat}
          isCompact={isFromLearnfeed}
          onHint={() => pressHint(chat, params.id)}
          right={
            canTranslate && (
              <TooltipCustom ref={tooltip} onClosed={onIntroduced}>
                <ButtonTranslate isActive={false} disabled={chat.isBusy} onPress={toggleTyping} />
              </TooltipCustom>
            )
          }
        >
          <MicToast {...microphone} onRecordingComplete={chat.sendTake} />
        </RecordRow>
      )}
      {mode === 'type' && (
        <IdeaBox
          conversationId={chat.conversationId}
          lessonId={params.lessonId}
          onClose={() => setAid(undefined)}
          onTranslated={(translation) => {
            panel.current?.handleShow(translation);
            setAid({ mode: 'read', after: heard });
          }}
        />
      )}
      <FooterTransalte ref={panel}>
        <MicToast
          {...microphone}
          onRecordingComplete={(uri) => {
            trackPress(IDEA_SCREEN, 'thu_am_dich');
            chat.sendTake(uri);
          }}
        />
      </FooterTransalte>
    </>
  );
}
