import type { ComponentProps } from 'react';
import { Text } from '@/ui/Text';

/** A setting's value in bold, the unit of a delay regular and close behind it. */
export function SettingValue({
  children,
  ...props
}: Omit<ComponentProps<typeof Text>, 'children'> & { children: string }) {
  const [, seconds] = /^(\d+)s$/.exec(children) ?? [];
  return (
    <Text size="h4" face="bold" leading="label" tabular {...props}>
      {seconds ?? children}
      {seconds && <Text face="regular">s</Text>}
    </Text>
  );
}
