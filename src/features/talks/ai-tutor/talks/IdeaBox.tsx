import { Keyboard } from 'react-native';
import { useDispatch } from 'react-redux';

import { showUntranslated } from '#/components/markup/requests';
import { decodePercents } from '#/features/talks/voice-chat/translation';
import type { TypedTranslation } from '#/features/talks/voice-chat/typing/FooterTransalte';
import { InputTyping } from '#/features/talks/voice-chat/typing/InputTyping';
import { translateTextToEn } from '#/features/talks/voice-chat/typing/requests';
import { translationText } from '#/features/talks/voice-chat/typing/translation-text';
import { GlobalVariable } from '#/services/global-variable';
import { useRequest } from '#/store/use-request';
import type { Id } from '#/utils/id';

import { sendUserTranslateHistory } from './requests';

interface Props {
  conversationId?: Id;
  lessonId?: Id;
  onTranslated: (translation: TypedTranslation) => void;
  /** Called when the learner closes the box. A translation that is still loading is dropped. */
  onClose: () => void;
}

/** A text field for an idea in Vietnamese, which is then translated into English. */
export function IdeaBox({ conversationId, lessonId, onTranslated, onClose }: Props) {
  const dispatch = useDispatch();
  const [translate, isTranslating] = useRequest(translateTextToEn);

  function handleSubmit(word: string) {
    Keyboard.dismiss();
    translate({
      data: { word },
      onSuccess(translation) {
        const data = {
          from: word,
          to: decodePercents(translationText(translation, 'trans')),
          lesson_id: lessonId,
          device_id: GlobalVariable.deviceId,
          feature: 'PHAT_TRIEN_Y',
          conversation_id: conversationId,
        };
        dispatch(sendUserTranslateHistory({ data }));
        onTranslated({ ...translation, conversationId });
      },
      onFail: showUntranslated,
    });
  }

  return (
    <InputTyping isTranslating={isTranslating} handleSubmit={handleSubmit} handleClose={onClose} />
  );
}
