/*
 * Lets a learner sign in with a phone number and a password, and shows why the server refused.
 * `LoginScreen` takes the number from the route and owns the ref that the frame and the form
 * share. `Login` sends the request through `useRequest`, whose loading state goes to the form
 * along with any refusal.
 */
import { useRoute, type RouteProp } from '@react-navigation/native';
import { useRef, useState, type RefObject } from 'react';
import type { TextInput } from 'react-native';

import { showError } from '#/components/toasts/toast-facade';
import { deviceFacts } from '#/services/device-facts';
import type { RouteParams } from '#/services/navigation';
import { useRequest } from '#/store/use-request';

import { FormScreen } from '../components/FormScreen';
import { Body } from '../components/LoginBody';
import { readRefusal } from '../logic/login-refusal';
import { signIn } from '../sign-in';

interface Props {
  phone: string;
  phoneField: RefObject<TextInput | null>;
}

function Login({ phone, phoneField }: Props) {
  const [requestSignIn, loading] = useRequest(signIn);
  const [errorMessage, setErrorMessage] = useState('');

  const handleLogin = (username: string, password: string) => {
    // An older refusal must not stay on the form while a new attempt runs.
    setErrorMessage('');
    requestSignIn({
      data: { phone: username, password, ...deviceFacts },
      onFail: (failure) => {
        // A refusal shows in one place only: as a toast, or as text on the form.
        const { text, isForToast } = readRefusal(failure);
        if (isForToast) showError({ title: text });
        else setErrorMessage(text);
      },
    });
  };

  return (
    <Body
      phone={phone}
      phoneField={phoneField}
      handleLogin={handleLogin}
      errorMessage={errorMessage}
      onTakeBackError={() => setErrorMessage('')}
      loading={loading}
    />
  );
}

export default function LoginScreen() {
  const { params } = useRoute<RouteProp<Pick<RouteParams, 'LOGIN_SCREEN'>>>();
  const phoneField = useRef<TextInput>(null);
  /**
   * `count` changes when the screen gets new parameters. The sign-up leads back here with a phone number,
   * and the form must then start again with that number.
   */
  const [opening, setOpening] = useState({ params, count: 0 });
  // Setting state while rendering makes React render again before it shows anything, so the old
  // form never appears with the new number. The comparison ends the loop: new `params` turn
  // `count` from 0 to 1, and the next pass finds them equal. The changed key remounts `Login`,
  // which drops its error.
  if (opening.params !== params) setOpening({ params, count: opening.count + 1 });

  return (
    <FormScreen title="Đăng nhập" field={phoneField}>
      <Login key={opening.count} phone={params?.phone ?? ''} phoneField={phoneField} />
    </FormScreen>
  );
}
