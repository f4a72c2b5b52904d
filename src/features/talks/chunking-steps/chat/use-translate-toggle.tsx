import { TranslateToggle } from '#/components/chat/ChatControl';
import { useSentenceTranslation } from '#/features/talks/voice-chat/chat/use-translation';
import { trackPress } from '#/services/tracking';
import { handleGetTranslateTitle } from '#/utils/markup-title';

/**
 * The translation of a bubble's text, and the button that shows or hides it. `screen` is the step's name in
 * analytics.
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
    /** Empty while the translation is hidden. */
    textTranslate: isShown ? translation : '',
    /** False if there is no text to translate. */
    translateButton: !!text && (
      <TranslateToggle tone="white" isOn={isShown} isLoading={isLoading} onPress={onPress} />
    ),
  };
}
