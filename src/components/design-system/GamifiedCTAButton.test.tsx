import { fireEvent, render, screen } from '@testing-library/react-native';

import { triggerRigidImpact } from '@/lib/platform/haptics';

import { AppText } from './AppText';
import { GamifiedCTAButton, type GamifiedCTAButtonProps } from './GamifiedCTAButton';

jest.mock('@/lib/platform/haptics');

function renderButton(props: GamifiedCTAButtonProps = {}) {
  render(
    <GamifiedCTAButton testID="face" {...props}>
      <AppText>Buy</AppText>
    </GamifiedCTAButton>,
  );
  return screen.getByRole('button');
}

test('a press is felt before it acts', () => {
  const happened: string[] = [];
  jest.mocked(triggerRigidImpact).mockImplementation(() => happened.push('pulse'));
  fireEvent.press(renderButton({ onPress: () => happened.push('press') }));
  expect(happened).toEqual(['pulse', 'press']);
});

test.each<[string, GamifiedCTAButtonProps, { disabled: boolean; busy: boolean }, number]>([
  ['disabled', { disabled: true }, { disabled: true, busy: false }, 0.55],
  ['loading', { loading: true }, { disabled: true, busy: true }, 1],
  [
    'disabled and busy by the caller',
    { disabled: true, accessibilityState: { busy: true } },
    { disabled: true, busy: true },
    0.55,
  ],
])('%s: takes no press and says so', (_, props, state, opacity) => {
  const onPress = jest.fn();
  const face = renderButton({ ...props, onPress });
  fireEvent.press(face);
  expect(onPress).not.toHaveBeenCalled();
  expect(face.props.accessibilityState).toMatchObject(state);
  expect(screen.root).toHaveStyle({ opacity });
});

test.each<[string, GamifiedCTAButtonProps, object]>([
  ['the white one has a border of its own', { variant: 'white' }, { borderColor: '#E5E7EB', borderWidth: 1 }],
  ['a border colour brings a border', { borderColor: '#FF0000' }, { borderColor: '#FF0000', borderWidth: 1 }],
  ['unless it has no width', { borderColor: '#FF0000', borderWidth: 0 }, { borderWidth: 0 }],
  [
    'colours are replaced one by one',
    { variant: 'orange', faceColor: '#00b67a' },
    { backgroundColor: '#00b67a' },
  ],
])('%s', (_, props, style) => {
  expect(renderButton(props)).toHaveStyle(style);
});
