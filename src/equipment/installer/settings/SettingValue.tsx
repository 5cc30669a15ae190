import { StyleSheet, type TextProps } from 'react-native';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';

/** A setting's value in bold, the unit of a delay regular and close behind it. */
export function SettingValue({ children, ...props }: Omit<TextProps, 'children'> & { children: string }) {
  const [, seconds] = /^(\d+)s$/.exec(children) ?? [];
  return (
    <Text {...props} size="h4" leading="label" tabular style={[props.style, styles.bold]}>
      {seconds ?? children}
      {seconds && <Text face="regular">s</Text>}
    </Text>
  );
}

const { fonts, typography } = theme;

const styles = StyleSheet.create({
  bold: { ...typography.bold, ...fonts.bold },
});
