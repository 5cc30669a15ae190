import { StyleSheet } from 'react-native';
import { theme } from '../theme/theme';
import { Field, type FieldProps } from './Field';

/** Outlined text field with a soft shadow, which stands out from grey grounds and pictures. */
export const LightInput = ({ style, ...props }: FieldProps) => (
  <Field selectionColor={theme.colors.grey[300]} style={[styles.field, style]} {...props} />
);

const styles = StyleSheet.create({
  field: { ...theme.cardStyle, borderRadius: theme.borderRadius / 2, elevation: 2 },
});
