import { fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, useState } from 'react';
import type { TextInput } from 'react-native';

import { CodeField } from './CodeField';

const field = createRef<TextInput>();

function Form({ onComplete }: { onComplete: (code: string) => void }) {
  const [code, setCode] = useState('');
  const props = { code, onChangeCode: setCode, onComplete, isVerifying: false };
  return <CodeField ref={field} {...props} />;
}

it('reports each complete code once, whatever is typed after it', () => {
  const onComplete = jest.fn();
  render(<Form onComplete={onComplete} />);
  for (const text of ['12345', '123 456', '123456 ', '1234567', '12345', '123457']) {
    fireEvent.changeText(screen.getByLabelText('otp-input'), text);
  }
  expect(onComplete.mock.calls.flat()).toEqual(['123456', '123457']);
});
