/*
 * Decides whether the finance screens may be shown, from the state of useSociedad and the company
 * remembered in the store. The checks run in order: a company in force, a finished list without
 * one, still loading, a refusal, and lastly any other failure. The closed outcomes share Cerrada,
 * which offers the ways out.
 */
import { useRouter } from 'expo-router';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { replaceSeguro } from '@/shared/navigation/replaceSeguro';
import { IDENTITY_SELECTION } from '@/shared/navigation/routes';
import { useCerrarSesion } from '@/shared/navigation/useCerrarSesion';
import { Button } from '@/shared/ui/basics/Button';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Cargando } from '@/shared/ui/states/Cargando';
import { Mensaje, type MensajeProps } from '@/shared/ui/states/Mensaje';
import { space } from '@/shared/ui/theme/tokens';

import { useSociedad } from '../hooks/useSociedad';
import { estadoDeError, mensajeDeError } from '../rules/errores';
import { useEmpresaActiva } from '../store';

/**
 * Also used by FinanceStack while the session's ids are missing, so both waits look the same.
 */
export const CargandoSociedades = () => (
  <Pantalla headerless>
    <Cargando text="Cargando tus sociedades…" />
  </Pantalla>
);

/** Nothing of the area is shown without a company. A reload that fails leaves it open, unless it is refused. */
export function PuertaSociedades({ children }: { children: ReactNode }) {
  // `sociedad` is looked at before `error`, so a failed reload does not close the area while a
  // company is still given.
  const { sociedad, listo, error, recargar } = useSociedad();
  const empresa = useEmpresaActiva();

  // Until the company in force is the remembered one, a screen would ask under the key of another.
  if (sociedad) return sociedad.codigo === empresa ? children : <CargandoSociedades />;
  // From here on there is no company in force.
  if (listo)
    return (
      <Cerrada
        icon="briefcase"
        title="Sin sociedades de finanzas en este perfil"
        text="Este perfil no alcanza ninguna sociedad con contabilidad en Tesk Finance. Prueba con otro perfil."
      />
    );
  // Neither a result nor a failure yet, so it is still loading.
  if (!error) return <CargandoSociedades />;
  // Must come before the general failure below, which would offer a retry. Here the ways on are
  // another profile or signing out.
  if (estadoDeError(error) === 403)
    return (
      <Cerrada
        icon="lock"
        title="Este perfil no tiene acceso a finanzas"
        text="Pide a administración el permiso de contabilidad o entra con otro perfil."
      />
    );
  return (
    <Cerrada
      icon="alert-circle"
      title="No se pudieron cargar las sociedades"
      text={mensajeDeError(error)}
      onRetry={() => void recargar()}
    />
  );
}

/**
 * `onRetry` is taken out so that the rest goes to Mensaje untouched. Without it there is no retry
 * button, but changing profile and signing out remain, so no closed state is a dead end.
 */
function Cerrada({ onRetry, ...mensaje }: MensajeProps & { onRetry?: () => void }) {
  const router = useRouter();
  const cerrarSesion = useCerrarSesion();
  return (
    <Pantalla headerless>
      <Mensaje {...mensaje}>
        <View style={styles.salidas}>
          {onRetry ? (
            <Button size="lg" icon="refresh-cw" onPress={onRetry}>
              Reintentar
            </Button>
          ) : null}
          <Button
            size="lg"
            variant="outline"
            icon="users"
            onPress={() => replaceSeguro(router, IDENTITY_SELECTION)}
          >
            Cambiar de perfil
          </Button>
          <Button variant="ghost" underlined onPress={cerrarSesion}>
            Cerrar sesión
          </Button>
        </View>
      </Mensaje>
    </Pantalla>
  );
}

const styles = StyleSheet.create({ salidas: { gap: space.m } });
