/*
 * Turns a text or number into a grid of dark and light squares with uqr and draws it as SVG: a
 * white ground first, then all dark squares as a single path.
 */
import {useMemo} from 'react';
import {View} from 'react-native';
import Svg, {Path} from 'react-native-svg';
import {encode} from 'uqr';

/** A text as a code that another phone reads. */
export function QrCode({text, side = 220}: {text: string | number; side?: number}) {
  const {size, dots} = useMemo(() => {
    const {size, data} = encode(String(text), {border: 2});
    // A dark square at column 3 of row 2 becomes "M3 2h1v1h-1z"; a light one adds an empty string.
    return {size, dots: data.flatMap((row, y) => row.map((dark, x) => (dark ? `M${x} ${y}h1v1h-1z` : ''))).join('')};
  }, [text]);
  return (
    <View accessible role="img" aria-label={`QR: ${text}`} style={{width: side, height: side}}>
      <Svg width={side} height={side} viewBox={`0 0 ${size} ${size}`}>
        <Path fill="white" d={`M0 0h${size}v${size}h-${size}z`} />
        <Path fill="black" d={dots} />
      </Svg>
    </View>
  );
}
