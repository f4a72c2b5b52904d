/*
 * Lets a learner change their password with a form of three fields. Each render checks all values
 * against `CHANGE_PASSWORD_SCHEMA`, and `edited` decides which of the errors are shown. When there
 * are no errors and every field was edited, the button runs `submit`, which sends the values
 * through `useRequest`. While that request runs, `isBusy` locks the fields.
 */
import { useRef, useState } from 'react';
import { Keyboard, type TextInput } from 'react-native';

import { showFailure } from '#/components/toasts/show-failure';
import { showSuccess } from '#/components/toasts/toast-facade';
import { SCREEN_NAME } from '#/constants/route-names';
import { FormScreen } from '#/features/account/accounts/components/FormScreen';
import { CHANGE_PASSWORD_SCHEMA, errorsOf } from '#/features/account/accounts/logic/schemas';
import { updateProfileUser } from '#/features/account/accounts/requests/profile';
import { navigate } from '#/services/navigation';
import { useRequest } from '#/store/use-request';

import { FieldForm } from '../components/FieldForm';

/**
 * Taken from the schema, so the keys of `values`, `errors` and `edited` match.
 */
type Field = keyof typeof CHANGE_PASSWORD_SCHEMA;

/**
 * The order matters: each entry gets the ref at the same index in `inputs`, and the last entry
 * gets the "done" key.
 */
const FIELDS: { field: Field; title: string; autoComplete: 'current-password' | 'new-password' }[] =
  [
    { field: 'passwordOld', title: 'Mật khẩu cũ', autoComplete: 'current-password' },
    { field: 'passwordNew', title: 'Mật khẩu mới', autoComplete: 'new-password' },
    { field: 'rePasswordNew', title: 'Nhập lại mật khẩu mới', autoComplete: 'new-password' },
  ];

export default function EditPasswordScreen() {
  const [values, setValues] = useState({ passwordOld: '', passwordNew: '', rePasswordNew: '' });
  /** The fields in which the learner has typed or pressed Enter. Only these show their errors. */
  const [edited, setEdited] = useState<Partial<Record<Field, boolean>>>({});
  const [save, isBusy] = useRequest(updateProfileUser);
  const first = useRef<TextInput>(null);
  const second = useRef<TextInput>(null);
  const third = useRef<TextInput>(null);
  const inputs = [first, second, third];

  const errors = errorsOf(CHANGE_PASSWORD_SCHEMA, values);
  // Checks all errors, including those not shown yet. Three valid values aren't enough if one
  // field was never marked as edited.
  const isReady = !Object.keys(errors).length && FIELDS.every(({ field }) => edited[field]);
  // Builds on the latest state, so marks set before the next render don't overwrite each other.
  const markEdited = (field: Field) => setEdited((fields) => ({ ...fields, [field]: true }));

  function submit() {
    Keyboard.dismiss();
    const { passwordOld, passwordNew, rePasswordNew } = values;
    save({
      data: { old_password: passwordOld, new_password: passwordNew, re_password: rePasswordNew },
      // Runs only on success. After a failure the learner stays here with the typed values, and
      // `showFailure` gets the error.
      onSuccess() {
        navigate(SCREEN_NAME.PROFILE_SCREEN);
        showSuccess({ title: 'Thay đổi mật khẩu thành công' });
      },
      onFail: showFailure,
    });
  }

  return (
    <FormScreen
      title="Đổi mật khẩu"
      field={first}
      action={{ text: 'Cập nhật', isReady, isBusy, onPress: submit }}
    >
      {FIELDS.map(({ field, title, autoComplete }, index) => {
        const isLast = index === FIELDS.length - 1;
        return (
          <FieldForm
            key={field}
            ref={inputs[index]}
            title={title}
            secureTextEntry
            autoComplete={autoComplete}
            removeSpaceInput={!isLast}
            editable={!isBusy}
            value={values[field]}
            error={edited[field] ? errors[field] : undefined}
            returnKeyType={isLast ? 'done' : 'next'}
            onChangeText={(text) => {
              setValues((texts) => ({ ...texts, [field]: text }));
              markEdited(field);
            }}
            onSubmitEditing={() => {
              // Enter in an untouched field marks it too, so its error appears although nothing
              // was typed. Focus then moves from index 0 to 1 and from 1 to 2; at 2 the keyboard
              // closes, and nothing is submitted.
              markEdited(field);
              if (isLast) Keyboard.dismiss();
              else inputs[index + 1]?.current?.focus();
            }}
          />
        );
      })}
    </FormScreen>
  );
}
