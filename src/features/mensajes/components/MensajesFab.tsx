/*
 * Floats a button over a screen as the way into the conversations. Its number comes from the
 * active-conversations query in `queries.ts`, so a mounted button keeps that query polling, and a
 * sent reply or an archived thread refreshes it too.
 */
import { StyleSheet } from 'react-native';

import { hasta99 } from '@/shared/format/numero';
import { useIr } from '@/shared/navigation/useIr';
import { BotonFlotante } from '@/shared/ui/basics/BotonFlotante';
import { IconoWhatsApp } from '@/shared/ui/basics/IconoWhatsApp';
import { signal, tone } from '@/shared/ui/theme/tokens';

import { useTotalNoLeidos } from '../queries';
import { Contador } from './Contador';

/** The round button that leads to the conversations and counts what is unread. */
export function MensajesFab() {
  const ir = useIr();
  // Also 0 while the first load runs or after it fails: then there is no badge, and the label is
  // the plain one.
  const total = useTotalNoLeidos();
  return (
    <BotonFlotante
      label={total > 0 ? `Mensajes, ${total} sin leer` : 'Mensajes'}
      accent="#25D366"
      onPress={() => ir('/(app)/(profesor)/mensajes')}
    >
      <IconoWhatsApp size={32} color={tone.white} />
      {total > 0 ? <Contador style={styles.contador}>{hasta99(total)}</Contador> : null}
    </BotonFlotante>
  );
}

const styles = StyleSheet.create({
  contador: { position: 'absolute', top: -4, right: -4, backgroundColor: signal.bad },
});
