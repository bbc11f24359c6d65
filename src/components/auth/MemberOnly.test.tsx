import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { TextInput } from 'react-native';

import { AuthContext, type AuthContextValue } from '@/hooks/useAuth';

import { MemberOnly } from './MemberOnly';

function Password() {
  const [text, setText] = useState('');
  return <TextInput testID="password" value={text} onChangeText={setText} />;
}

test('what was typed outlasts a sign-out, but is not there for who signs in next', () => {
  const as = (id?: string) => (
    <AuthContext value={{ user: id ? { id } : null } as AuthContextValue}>
      <MemberOnly>
        <Password />
      </MemberOnly>
    </AuthContext>
  );
  const typed = () => screen.getByTestId('password').props.value;
  render(as('mia'));
  fireEvent.changeText(screen.getByTestId('password'), 'secret');
  screen.rerender(as());
  expect(typed()).toBe('secret');
  screen.rerender(as('theo'));
  expect(typed()).toBe('');
});
