import {Text, type TextProps} from 'react-native';
import {pagesOf} from './texts';

/** A text that people read whole, however long the stranger who wrote it has made it. */
export const LongText = ({children, ...props}: Omit<TextProps, 'children'> & {children: unknown}) =>
  pagesOf(children).map((page, place) => (
    <Text key={place} {...props}>
      {page}
    </Text>
  ));
