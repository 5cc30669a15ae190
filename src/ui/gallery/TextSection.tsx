/*
 * Shows the text part's sizes, faces, colours, line spacing, alignment and even-width digits, with
 * each sample in the first two groups captioned by the very value it is given.
 */
import { Text } from '../Text';
import { Example } from './Example';

/**
 * `as const` keeps the literal types; as plain strings these would not fit a prop that takes a
 * fixed set of names.
 */
const sizes = ['h1', 'h2', 'h3', 'h4', 'h5', 'p'] as const;
const colors = ['primaryText', 'secondaryDark', 'primary', 'red', 'greenDark'] as const;
/**
 * Long enough to wrap on a phone's width, without which the three spacings would look alike.
 */
const sentence = 'Take off the blower door and hold the top of your phone to the mark on the control board.';

export const TextSection = () => (
  <>
    <Example title="size, and face in a text inside">
      {sizes.map((size) => (
        <Text key={size} size={size}>
          {size} <Text face="medium">medium</Text> <Text face="bold">bold</Text>
        </Text>
      ))}
    </Example>
    <Example title="color">
      {colors.map((color) => (
        <Text key={color} size="h4" color={color}>
          {color}
        </Text>
      ))}
    </Example>
    <Example title="leading: none, label, paragraph">
      <Text size="h4">{sentence}</Text>
      <Text size="h4" leading="label">
        {sentence}
      </Text>
      <Text size="h4" leading="paragraph">
        {sentence}
      </Text>
    </Example>
    <Example title="align, tabular">
      <Text size="h4" align="right" tabular>
        {'1111 CFM\n1080 CFM'}
      </Text>
    </Example>
  </>
);
