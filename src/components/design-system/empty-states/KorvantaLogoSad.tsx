import { useWindowDimensions, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { lazyPicture } from '../lazyPicture';
import { sadFigureSize } from './sadFigureSize';

const Shapes = lazyPicture(async () => {
  const { SAD_EXPLORER_SHAPES } = await import('./sadExplorerShapes');
  return function SadExplorer() {
    return SAD_EXPLORER_SHAPES.map((shape) => (
      <Path key={shape} d={shape} fill="#4C4C4C" fillRule="evenodd" />
    ));
  };
});

/** A small explorer who looks for deals and finds none; as wide as a share of the window. */
export function KorvantaLogoSad({ widthPercent = 50 }: { widthPercent?: number }) {
  const size = sadFigureSize(useWindowDimensions(), widthPercent);
  return (
    <View aria-hidden style={{ alignItems: 'center', justifyContent: 'center' }}>
      <Svg {...size} viewBox="0 0 286 412" fill="none">
        <Shapes />
      </Svg>
    </View>
  );
}
