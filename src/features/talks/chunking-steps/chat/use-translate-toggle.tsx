import { TranslateToggle } from '#/components/chat/ChatControl';
import { useSentenceTranslation } from '#/features/talks/voice-chat/chat/use-translation';
import { trackPress } from '#/services/tracking';
import { handleGetTranslateTitle } from '#/utils/markup-title';

/**
 * The translation of a bubble's text, and the button that opens and closes it. `screen` is what
 * analytics call the step.
 */
export function useTranslateToggle(text: string, screen: string) {
  const { translation, isShown, isLoading, toggle } = useSentenceTranslation(
    handleGetTranslateTitle(text),
  );

  function onPress() {
    trackPress(screen, `${screen}_translate`);
    toggle();
  }

  return {
    /** Empty while it is closed. */
    textTranslate: isShown ? translation : '',
    /** A text that is empty has none. */
    translateButton: !!text && (
      <TranslateToggle tone="white" isOn={isShown} isLoading={isLoading} onPress={onPress} />
    ),
  };
}
