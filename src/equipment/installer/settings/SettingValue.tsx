import { StyleSheet, type TextProps } from 'react-native';
import { Text } from '@/ui/Text';
import { theme } from '@/ui/theme/theme';

/** A setting's value in bold, the unit of a delay regular and close behind it. */
export function SettingValue({ children, ...props }: Omit<TextProps, 'children'> & { children: string }) {
  const [, seconds] = /^(\d+)s$/.exec(children) ?? [];
  return (
    <Text {...props} style={[styles.value, props.style, styles.bold]}>
      {seconds ?? children}
      {seconds && <Text style={styles.unit}>s</Text>}
    </Text>
  );
}

const { fonts, typography } = theme;

const styles = StyleSheet.create({
  value: { ...typography.h4, lineHeight: 20, fontVariant: ['tabular-nums'] },
  bold: { ...typography.bold, ...fonts.bold },
  unit: { ...typography.regular, ...fonts.regular },
});
