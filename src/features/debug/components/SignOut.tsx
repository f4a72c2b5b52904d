/*
 * Offers a row that signs the user out, and renders nothing while nobody is signed in.
 */
import { StyleSheet } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { signOut } from '#/features/accounts/sign-out';
import { useShallowEqualSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** The way out until there are settings. */
export function SignOut() {
  // The selector reduces the token to a yes or no, so exchanging one token for another gives the
  // same result.
  const isSignedIn = useShallowEqualSelector((state) => state.user.access_token !== '');
  if (!isSignedIn) return null;
  // The press needn't hide the row. It goes once the store has no token.
  return (
    <Pressable style={styles.row} onPress={signOut}>
      <Text size={14} weight="semibold" style={styles.label}>
        Sign out
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { paddingHorizontal: ratioW(16), paddingVertical: ratioW(12) },
  label: { color: CommonColors.red3 },
});
