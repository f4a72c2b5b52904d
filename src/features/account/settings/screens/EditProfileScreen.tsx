/*
 * Lets the learner edit a name, an e-mail address and a picture, and saves them together. What a
 * field shows is worked out on each render by laying the typed texts over the stored profile, so a
 * late profile fills the untouched fields without overwriting typing. The same typed texts decide
 * which errors show and whether the button is enabled. Submitting passes the trimmed texts and the
 * picture to `useSave`, which leaves the screen only once each request it started has succeeded.
 */
import { useEffect, useRef, useState } from 'react';
import { Keyboard, StyleSheet, View, type TextInput } from 'react-native';

import { showFailure } from '#/components/toasts/show-failure';
import { showSuccess } from '#/components/toasts/toast-facade';
import { SCREEN_NAME } from '#/constants/route-names';
import { packAvatar, pickAvatar } from '#/features/account/accounts/avatar';
import { AvatarButton } from '#/features/account/accounts/components/AvatarButton';
import { FormScreen } from '#/features/account/accounts/components/FormScreen';
import { errorsOf, PROFILE_SCHEMA } from '#/features/account/accounts/logic/schemas';
import { updateProfileUser, uploadAvatar } from '#/features/account/accounts/requests/profile';
import { useSingleAction } from '#/hooks/single-action';
import type { FormFile } from '#/platform/files/form-file';
import type { Failure } from '#/services/http/types';
import { navigate } from '#/services/navigation';
import { trackingData, trackingScreen, trackPress } from '#/services/tracking';
import { useShallowEqualSelector } from '#/store/selectors';
import { useRequest } from '#/store/use-request';
import { ratioH, ratioW } from '#/theme/scale';

import { FieldForm } from '../components/FieldForm';

/** The name that the field shows for a learner without one. */
const NAMELESS = 'Học viên THE LUMORA';

const TRACKED_NAME = 'update_profile';

/**
 * The keys come from the schema, so a field added there must also get a value in `initial` before
 * the code compiles.
 */
type Texts = Record<keyof typeof PROFILE_SCHEMA, string>;

/**
 * Saves the profile and the picture, with one request for each. `onSaved` is called only if both succeed.
 */
function useSave() {
  const [update, isUpdating] = useRequest(updateProfileUser);
  const [upload, isUploading] = useRequest(uploadAvatar);

  async function save(data: Partial<Texts>, picture: FormFile | undefined, onSaved: () => void) {
    // Counts the requests still to finish. It is set before the first one starts, so with a
    // picture a quick reply to the profile update lowers it from 2 to 1 and doesn't yet call
    // `onSaved`.
    let awaited = picture ? 2 : 1;
    let hasFailed = false;
    // Runs once for each finished request. Only the first failure is shown, and a failure is
    // remembered, so a later success can't call `onSaved`.
    function settle(refusal?: Failure) {
      awaited -= 1;
      if (refusal && !hasFailed) showFailure(refusal);
      hasFailed = hasFailed || !!refusal;
      if (!awaited && !hasFailed) onSaved();
    }

    // `onSuccess` is wrapped so that a reply is never passed to `settle`, which would take it for
    // a failure.
    update({ data, onSuccess: () => settle(), onFail: settle });
    if (!picture) return;
    upload({ data: await packAvatar(picture), onSuccess: () => settle(), onFail: settle });
  }

  return [save, isUpdating || isUploading] as const;
}

export default function EditProfileScreen() {
  const profile = useShallowEqualSelector(({ user }) => user.profile);
  const { username = '', email = '', phone, avatar } = profile;
  /** Whether the profile has loaded. Its id may be known before the other fields. */
  const isKnown = profile.id !== undefined && 'username' in profile;
  /** The texts that the learner has typed. The other fields show the profile, even if it loads later. */
  const [typed, setTyped] = useState<Partial<Texts>>({});
  // `||` also replaces a null or empty name, which the default in the destructuring above doesn't:
  // that one covers only undefined.
  const initial: Texts = { username: username || NAMELESS, email };
  const texts = { ...initial, ...typed };
  const [isChanged, setChanged] = useState(false);
  const [picture, setPicture] = useState<FormFile>();
  const [save, isBusy] = useSave();
  const { singleAction } = useSingleAction();
  const nameField = useRef<TextInput>(null);
  const emailField = useRef<TextInput>(null);

  useEffect(() => trackingScreen(TRACKED_NAME), []);

  // The fields show no errors before the learner types.
  const isJudged = Object.keys(typed).length > 0;
  // Judges the stored name and not the placeholder, so a missing name still counts as missing.
  // Before the profile has loaded, only the typed fields are judged, so typing a name alone
  // doesn't demand an e-mail address.
  const judged = isKnown ? { username, email, ...typed } : typed;
  const errors = isJudged ? errorsOf(PROFILE_SCHEMA, judged) : {};
  const isReady = isChanged && !Object.keys(errors).length;

  const typeInto = (field: keyof Texts) => (text: string) => {
    // Builds on the latest state, so typing in one field keeps what was typed in the other.
    // Clearing a field stores '', which still overrides the profile's text.
    setTyped((all) => ({ ...all, [field]: text }));
    setChanged(true);
  };

  async function choosePicture() {
    trackPress(TRACKED_NAME, 'user_avatar');
    const picked = await pickAvatar();
    // Without a picked picture the form stays as it was, including whether it can be saved.
    if (!picked) return;
    setPicture(picked);
    setChanged(true);
  }

  function submit() {
    Keyboard.dismiss();
    // While the profile is unknown, the fields that weren't typed in stay undefined, so the
    // placeholder name isn't sent as the learner's own.
    const saved = isKnown ? texts : typed;
    const data = { username: saved.username?.trim(), email: saved.email?.trim() };
    const newOnly = (field: keyof Texts) =>
      data[field] === initial[field] ? '' : (data[field] ?? '');
    trackingData({
      screen_name: TRACKED_NAME,
      gesture: 'tap',
      widget_type: 'button',
      widget_name: 'confirm_update_profile',
      name: newOnly('username'),
      email: newOnly('email'),
    });
    void save(data, picture, () => {
      navigate(SCREEN_NAME.PROFILE_SCREEN);
      showSuccess({ title: 'Thay đổi thông tin thành công' });
    });
  }

  return (
    <FormScreen
      title="Thông tin cá nhân"
      field={nameField}
      action={{ text: 'Cập nhật', isReady, isBusy, onPress: submit }}
    >
      <View style={styles.avatar}>
        <AvatarButton
          uri={picture?.uri ?? avatar}
          size={ratioW(80)}
          // A picture that is chosen while the form is being saved would not be saved with it.
          onPress={() => {
            if (!isBusy) singleAction(() => void choosePicture());
          }}
        />
      </View>
      <FieldForm
        ref={nameField}
        title="Họ và tên"
        autoCapitalize="words"
        autoComplete="name"
        returnKeyType="next"
        editable={!isBusy}
        value={texts.username}
        error={errors.username}
        onClear={() => typeInto('username')('')}
        onChangeText={typeInto('username')}
        onSubmitEditing={() => {
          // Confirming from the keyboard counts as a change, so the button can become ready
          // without any typing.
          setChanged(true);
          emailField.current?.focus();
        }}
      />
      <FieldForm
        ref={emailField}
        title="Email"
        keyboardType="email-address"
        autoComplete="email"
        removeSpaceInput
        returnKeyType="done"
        editable={!isBusy}
        value={texts.email}
        error={errors.email}
        onClear={() => typeInto('email')('')}
        onChangeText={typeInto('email')}
        onSubmitEditing={() => {
          setChanged(true);
          Keyboard.dismiss();
        }}
      />
      <FieldForm title="Số điện thoại" editable={false} value={phone} />
    </FormScreen>
  );
}

const styles = StyleSheet.create({ avatar: { alignItems: 'center', marginTop: ratioH(24) } });
