/*
 * Tells a student whose account is not active how their registration stands. The route's params
 * choose between the refused view, which offers to send the data again, and the review view with
 * its next steps. Coming back to the foreground renews the access, but the screen does not read
 * the result itself: it goes on showing what its params say.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useLocalSearchParams, useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { BarraCuenta } from '@/features/cuenta';
import { onForeground } from '@/shared/hooks/onForeground';
import { useListener } from '@/shared/hooks/useListener';
import { Button } from '@/shared/ui/basics/Button';
import { Icono, type NombreIcono } from '@/shared/ui/basics/Icono';
import { Insignia } from '@/shared/ui/basics/Insignia';
import { Text } from '@/shared/ui/basics/Text';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { KovriColors } from '@/shared/ui/theme/KovriColors';
import { radius, slate, space, tone } from '@/shared/ui/theme/tokens';

import { VERDE_AULA } from '../colores';
import { Mascota } from '../components/Mascota';
import { renovarAcceso } from '../jobs/studentToken';

/** Where a student waits whose registration is under review, or reads why it was refused. */
export function CuentaPendienteScreen() {
  // Needed only by the renewal below. A failed renewal is swallowed, so the screen stays as it is
  // until the next return to the foreground tries again.
  const client = useQueryClient();
  // Either param may be missing; with neither, the review view shows.
  const { estado, motivo } = useLocalSearchParams<{ estado?: string; motivo?: string }>();
  // The centre may have decided while the app was away; the area's own guard then leads on.
  useListener(onForeground, () => void renovarAcceso(client).catch(() => {}));

  // A reason is enough for the refused view, even if `estado` is missing.
  return (
    <>
      <BarraCuenta />
      <Pantalla contentStyle={styles.content}>
        <Mascota mood="saluda" height={180} />
        {estado === 'rechazada' || motivo ? <Rechazada motivo={motivo} /> : <EnRevision />}
      </Pantalla>
    </>
  );
}

/**
 * A refusal without a reason leaves the box out rather than showing it empty. Sending again
 * replaces this screen in the history, so going back from the registration does not return to the
 * refusal.
 */
function Rechazada({ motivo }: { motivo?: string }) {
  const router = useRouter();
  return (
    <>
      <Insignia icon="alert-circle" color={tone.danger} background={tone.dangerSoft}>
        Solicitud rechazada
      </Insignia>
      <Text variant="title" role="heading" style={styles.centred}>
        No hemos podido validar tu solicitud
      </Text>
      <Text tone="muted" style={styles.centred}>
        Revisa el motivo y vuelve a enviar tus datos. Si tienes dudas, contacta con tu centro.
      </Text>
      {motivo ? (
        <View style={[styles.box, styles.reason]}>
          <Text variant="caption" strong tone="danger">
            Motivo
          </Text>
          <Text>{motivo}</Text>
        </View>
      ) : null}
      <Button size="lg" fullWidth onPress={() => router.replace('/(auth)/registro')}>
        Volver a enviar
      </Button>
    </>
  );
}

const { blue, softBlue, bgSoftBlue } = KovriColors;

/**
 * Takes no props, since its steps are fixed text: the first has the colour of something done, the
 * other two a softer one for what is still to come.
 */
const EnRevision = () => (
  <>
    <Insignia icon="clock" color={blue} background={bgSoftBlue}>
      Cuenta en revisión
    </Insignia>
    <Text variant="title" role="heading" style={styles.centred}>
      ¡Ya casi estás!
    </Text>
    <Text tone="muted" style={styles.centred}>
      Hemos recibido tu solicitud. Tu centro está revisando tus datos para activar tu cuenta.
    </Text>
    <View style={[styles.box, styles.steps]}>
      <Text variant="headline">Próximos pasos</Text>
      <Paso icon="check-circle" color={VERDE_AULA} texto="Has enviado tus datos y tu documento." />
      <Paso icon="clock" color={softBlue} texto="El centro revisa tu solicitud." />
      <Paso icon="bell" color={softBlue} texto="Te avisaremos cuando tu cuenta esté activa." />
    </View>
  </>
);

/**
 * The text takes the width the icon leaves, so a long step wraps beside the icon instead of
 * running out of the row.
 */
const Paso = ({ icon, color, texto }: { icon: NombreIcono; color: string; texto: string }) => (
  <View style={styles.step}>
    <Icono name={icon} color={color} />
    <Text style={styles.stepText}>{texto}</Text>
  </View>
);

/**
 * `content` centres its children, so `box` needs its own `alignSelf` to fill the width. `steps`
 * comes after `box` in the style list, so its gap replaces the one from `box`.
 */
const styles = StyleSheet.create({
  content: { alignItems: 'center', justifyContent: 'center', maxWidth: 480, padding: space.xl },
  centred: { textAlign: 'center' },
  box: { alignSelf: 'stretch', gap: space.s, padding: space.l, borderRadius: radius.m },
  reason: { backgroundColor: '#fef2f2' },
  steps: { gap: space.m, backgroundColor: slate[50] },
  step: { flexDirection: 'row', gap: space.m },
  stepText: { flex: 1 },
});
