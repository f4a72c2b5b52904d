import { useState } from 'react';

import { SearchBar } from '#/components/search/SearchBar';

interface Props {
  text: string;
  onChangeText: (text: string) => void;
  onSubmit: () => void;
  onFocus?: () => void;
  isFocusedFirst?: boolean;
  onLeave?: () => void;
}

/** Where the learner types a word to look up. */
export function SearchComponent({ onFocus, ...props }: Props) {
  const [isFocused, setFocused] = useState(false);

  return (
    <SearchBar
      {...props}
      hasSubmitButton
      isLit={isFocused}
      placeholder="Nhập từ để tra cứu"
      autoCapitalize="none"
      autoComplete="off"
      // The one keyboard of Android that suggests no words.
      keyboardType="visible-password"
      onFocus={() => {
        setFocused(true);
        onFocus?.();
      }}
      onBlur={() => setFocused(false)}
    />
  );
}
