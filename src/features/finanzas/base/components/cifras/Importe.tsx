import { formatoEuro } from '@/shared/format/dinero';
import { Text, type TextProps } from '@/shared/ui/basics/Text';

/** An amount that shrinks to stay on its line. */
export const Importe = ({ valor, ...texto }: TextProps & { valor: number | null | undefined }) => (
  <Text variant="headline" figures numberOfLines={1} adjustsFontSizeToFit {...texto}>
    {formatoEuro(valor)}
  </Text>
);
