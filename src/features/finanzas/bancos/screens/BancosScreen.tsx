/*
 * Lists the bank accounts of the company in use, beneath a card with the count of movements still
 * to reconcile. When there is exactly one account, gaining focus replaces this screen with that
 * account's own. Both ways forward, the redirect and a tap on a card, pass `estado` on.
 */
import { useFocusEffect, useRouter } from 'expo-router';
import { useCallback, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { ListaFinanzas, rutaBanco, useSociedad } from '@/features/finanzas/base';
import { useIr } from '@/shared/navigation/useIr';
import { Card } from '@/shared/ui/basics/Card';
import { Text } from '@/shared/ui/basics/Text';
import { useRecarga } from '@/shared/ui/screen/useRecarga';
import { space } from '@/shared/ui/theme/tokens';

import { CuentaCard } from '../components/listas/CuentaCard';
import { useBancos } from '../queries';

export function BancosScreen({ estado }: { estado?: 'pendientes' }) {
  const router = useRouter();
  const ir = useIr();
  const { sociedad, dataUpdatedAt } = useSociedad();
  const bancos = useBancos();
  const recarga = useRecarga(bancos);

  // With one account there is nothing to choose. An answer that comes while this screen is covered waits for its return.
  const unica = bancos.cuentas.length === 1 ? bancos.cuentas[0]!.id : null;
  // A ref, so that setting it draws nothing. It lasts while the screen is mounted and stops a
  // later focus or a changed dependency from redirecting again.
  const reenviado = useRef(false);
  // The callback has to be memoised, since `useFocusEffect` runs it again whenever the function
  // changes. That same rule fires the redirect when the accounts arrive with the screen already in
  // focus: `unica` goes from null to an id.
  useFocusEffect(
    useCallback(() => {
      if (unica === null || reenviado.current) return;
      reenviado.current = true;
      router.replace(rutaBanco(unica, estado));
    }, [unica, estado, router]),
  );

  // Data is tested first, so a count already loaded stays when a refresh fails. The dash is for a
  // failure with nothing loaded, the ellipsis for waiting.
  const total = bancos.data ? bancos.totalPendientes : bancos.isError ? '—' : '…';
  return (
    <ListaFinanzas
      query={bancos}
      filas={bancos.cuentas}
      keyExtractor={({ id }) => String(id)}
      gap={space.m}
      renderItem={({ item }) => (
        <CuentaCard
          cuenta={item}
          diasAtraso={bancos.diasAtraso(item.id)}
          onPress={() => ir(rutaBanco(item.id, estado))}
        />
      )}
      cabecera={
        <Card accessible aria-label={`${total} movimientos por conciliar`} style={styles.resumen}>
          <View>
            <Text variant="caption" tone="muted">
              Por conciliar
            </Text>
            <Text variant="title" figures>
              {total}
            </Text>
          </View>
          <Text tone="muted" numberOfLines={1} style={styles.sociedad}>
            {sociedad?.nombre}
          </Text>
        </Card>
      }
      vacio={{
        icon: 'credit-card',
        title: 'Sin cuentas cargadas en esta sociedad',
        text: 'Los extractos se cargan desde Tesk Finance en la web.',
      }}
      actualizado={bancos.dataUpdatedAt || dataUpdatedAt}
      recarga={recarga}
    />
  );
}

const styles = StyleSheet.create({
  resumen: { flexDirection: 'row', alignItems: 'center', gap: space.l },
  sociedad: { flex: 1, textAlign: 'right' },
});
