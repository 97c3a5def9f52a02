/*
 * Draws the last tab as two cards: links to the banks, the inbox and the scanner, and below them
 * the account with the installed version and the way to sign out. The links come from a list built
 * on each render, because the scanner's row follows the current state of useCapturaDisponible. The
 * user comes from the session store and the company from useSociedad, and either may be missing
 * without emptying the screen.
 */
import { StyleSheet, View } from 'react-native';

import { FilaAccion } from '@/features/cuenta';
import { useCerrarSesion } from '@/shared/navigation/useCerrarSesion';
import { useIr } from '@/shared/navigation/useIr';
import { VersionInstalada } from '@/shared/ota/VersionInstalada';
import { useAuthStore } from '@/shared/session/useAuthStore';
import { Card } from '@/shared/ui/basics/Card';
import { FilaPaso } from '@/shared/ui/basics/FilaPaso';
import { Asunto } from '@/shared/ui/basics/Seccion';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { slate, space } from '@/shared/ui/theme/tokens';

import { SinConexionBanner } from '../components/SinConexionBanner';
import { useCapturaDisponible } from '../hooks/useDisponible';
import { useSociedad } from '../hooks/useSociedad';
import { destinoPendiente } from '../rules/pendientes';
import { FINANCE_BANCOS, FINANCE_ESCANER } from '../rules/rutas';

/** What the other tabs do not show: banks, inbox and scanner, the account and the app's version. */
export function MasScreen() {
  // May be absent, hence the optional reads below. The name is the title, else the email, else a
  // dash; the email gets a line of its own only when there is a name, so it does not appear twice.
  const user = useAuthStore((state) => state.user);
  const { sociedad, dataUpdatedAt } = useSociedad();
  const captura = useCapturaDisponible();
  const ir = useIr();
  const cerrarSesion = useCerrarSesion();
  // Each object is spread onto FilaPaso, so `icon`, `onPress` and `disabled` must be named as its
  // props, while `title` and `detail` are also passed as `label` and `hint`. `as const` keeps the
  // icon names as literals instead of plain strings. Titles are the React keys and must stay
  // distinct.
  const accesos = [
    {
      icon: 'credit-card',
      title: 'Bancos',
      detail: 'Movimientos por conciliar y propuestas',
      onPress: () => ir(FINANCE_BANCOS),
    },
    {
      icon: 'inbox',
      title: 'Recibidas',
      detail: 'Facturas de proveedor por revisar y capturas pendientes',
      // Goes through the same rule as the pending list of the home tab, so both lead to the same
      // place for this key.
      onPress: () => ir(destinoPendiente('por_revisar')),
    },
    {
      icon: 'camera',
      title: 'Escáner',
      detail: captura.motivo ?? 'Fotografiar una factura de proveedor',
      disabled: !captura.disponible,
      // When capture is unavailable the row is disabled, and `motivo`, if given, takes the place
      // of its description.
      onPress: () => ir(FINANCE_ESCANER),
    },
  ] as const;

  return (
    <>
      <SinConexionBanner dataUpdatedAt={dataUpdatedAt} />
      <Pantalla background={slate[100]} contentStyle={styles.pantalla}>
        <TituloSeccion capitals>Finanzas</TituloSeccion>
        <Card padding="none">
          {accesos.map((acceso, index) => (
            <View key={acceso.title} style={index > 0 && styles.raya}>
              <FilaPaso inCard label={acceso.title} hint={acceso.detail} {...acceso} />
            </View>
          ))}
        </Card>

        <TituloSeccion capitals style={styles.aparte}>
          Cuenta
        </TituloSeccion>
        <Card padding="none">
          <View style={styles.bloque}>
            <Asunto
              icon="user"
              titulo={user?.name || user?.email || '—'}
              detalles={[user?.name && user.email, sociedad && `Sociedad: ${sociedad.nombre}`]}
            />
          </View>
          <View style={[styles.bloque, styles.raya]}>
            <VersionInstalada />
          </View>
          <View style={[styles.salida, styles.raya]}>
            <FilaAccion peligro icon="log-out" texto="Cerrar sesión" onPress={cerrarSesion} />
          </View>
        </Card>
      </Pantalla>
    </>
  );
}

const styles = StyleSheet.create({
  pantalla: { gap: space.s },
  aparte: { marginTop: space.l },
  raya: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: slate[200] },
  bloque: { gap: space.m, padding: space.l },
  salida: { paddingVertical: space.xs },
});
