import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { SearchBar } from '#/components/search/SearchBar';
import { ratioW } from '#/theme/scale';

interface Props {
  text: string;
  onChangeText: (text: string) => void;
  onSubmit: () => void;
  onFocus?: () => void;
  isFocusedFirst?: boolean;
  onLeave?: () => void;
}

/** The dictionary's search field. */
export function SearchComponent({ onFocus, ...props }: Props) {
  const [isFocused, setFocused] = useState(false);

  return (
    <SearchBar
      {...props}
      hasSubmitButton
      isLit={isFocused}
      boxStyle={styles.box}
      fieldStyle={styles.field}
      placeholder="Nhập từ để tra cứu"
      autoCapitalize="none"
      autoComplete="off"
      // This keyboard type turns off word suggestions on Android.
      keyboardType="visible-password"
      onFocus={() => {
        setFocused(true);
        onFocus?.();
      }}
      onBlur={() => setFocused(false)}
    />
  );
}

const styles = StyleSheet.create({
  box: { width: ratioW(310), height: ratioW(50), borderRadius: ratioW(25) },
  field: { fontSize: ratioW(18) },
});
