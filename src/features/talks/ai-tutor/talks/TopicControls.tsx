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

/** What is shown instead of the row with the record button: the field for typing, or the translation. */
interface Aid {
  mode: 'type' | 'read';
  /** The id of the learner's latest turn at the moment when the field was opened. */
  after?: number;
}

interface Props {
  chat: VoiceChat;
  params: Partial<AITalkingParams>;
  /** Called when the learner has seen the tooltip about translations, or at once if there is none. */
  onIntroduced: () => void;
}

/**
 * The controls of a talk on a topic: the learner speaks, and in lessons can also have an idea translated.
 */
export function TopicControls({ chat, params, onIntroduced }: Props) {
  const { isFromLearnfeed = false, data: topic = {} } = params;
  const [aid, setAid] = useState<Aid>();
  const tooltip = useRef<TooltipCustomHandle>(null);
  const panel = useRef<FooterTransalteHandle>(null);

  // The translation stays visible until the learner has said something that was understood.
  const heard = latestTurn(chat.rows)?.idNow;
  const mode = aid && aid.after === heard && !chat.isFooterIn ? aid.mode : 'speak';
  // Hides the translation panel before the next frame. Otherwise two record buttons would be visible for a
  // moment.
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
    // The record button disappears, which drops a take that has begun.
    chat.setRecording(false);
    setAid(isOpen ? { mode: 'type', after: heard } : undefined);
  }

  const microphone = {
    isFullWidth: true,
    // The record button appears with a delay only at the beginning, when the learner has something to read
    // first.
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
