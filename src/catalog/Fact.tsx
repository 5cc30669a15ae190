import type { StyleProp, TextStyle } from 'react-native';
import { Text } from '@/ui/Text';

type Props = { label: string; value?: string; style?: StyleProp<TextStyle> };

/** One line that names a thing. The label brings its own colon or sign: "Model: ", "Part # ". */
export const Fact = ({ label, value, style }: Props) => (
  <Text size="h5" color="secondaryDark" style={style}>
    <Text face="bold">{label}</Text>
    <Text color="primaryText">{value}</Text>
  </Text>
);
