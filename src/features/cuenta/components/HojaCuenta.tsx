import type { Href } from 'expo-router';
import { useState } from 'react';
import { Animated, Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import type { Identidad } from '@/features/acceso';
import { formatVersionLinea, leerVersionApp } from '@/shared/edition/version';
import type { User } from '@/shared/session/records';
import { Capa } from '@/shared/ui/Capa';
import { Text } from '@/shared/ui/Text';
import { dimmed, radius, slate, space, tone } from '@/shared/ui/tokens';
import { useDeslizar } from '@/shared/ui/useDeslizar';

import { usePlanDeEstudio, useSolicitudesPendientes } from '../hooks/useMiCuenta';
import type { Perfiles } from '../hooks/usePerfiles';
import { etiquetaDeTipo, inicialDe } from '../rules/cuenta';
import { Avatar } from './Avatar';
import { FilaPerfil } from './FilaPerfil';
import { FilaAccion, FilaDato } from './FilasCuenta';

interface HojaCuentaProps {
  visible: boolean;
  user: User | null;
  foto: string | null;
  perfiles: Perfiles;
  onClose: () => void;
  onElegir: (perfil: Identidad) => void;
  onIr: (ruta: Href) => void;
  onSalir: () => void;
}

/** Hangs below the avatar: who is signed in, as what, and what can be done about it. */
export function HojaCuenta({ visible, onClose, ...content }: HojaCuentaProps) {
  const { open, progress, onLayout } = useDeslizar(visible);
  const { height } = useWindowDimensions();
  return (
    <Capa visible={open} onBack={visible ? onClose : undefined} label="Tu cuenta">
      <Animated.View style={[styles.fill, { opacity: progress }]}>
        <Pressable
          style={styles.backdrop}
          onPress={onClose}
          accessibilityRole="button"
          accessibilityLabel="Cerrar"
        />
        <View onLayout={onLayout} style={[styles.panel, { maxHeight: height - 60 - space.xl }]}>
          <ScrollView alwaysBounceVertical={false}>
            <Contenido {...content} />
          </ScrollView>
        </View>
      </Animated.View>
    </Capa>
  );
}

function Contenido({
  user,
  foto,
  perfiles,
  onElegir,
  onIr,
  onSalir,
}: Omit<HojaCuentaProps, 'visible' | 'onClose'>) {
  const { ofrecidos, activo } = perfiles;
  const [version] = useState(() => formatVersionLinea(leerVersionApp()));
  const pendientes = useSolicitudesPendientes(activo?.tipo === 'profesor');
  return (
    <>
      <View style={styles.header}>
        <Avatar foto={foto} inicial={inicialDe(user)} size={56} />
        <View style={styles.fill}>
          <Text variant="headline" numberOfLines={1}>
            {user?.name || user?.email || '—'}
          </Text>
          {user?.email ? (
            <Text variant="caption" tone="muted" numberOfLines={1}>
              {user.email}
            </Text>
          ) : null}
          {activo ? (
            <Text variant="caption" strong tone="accent" style={styles.capitals}>
              {etiquetaDeTipo(activo.tipo)}
            </Text>
          ) : null}
        </View>
      </View>

      {activo?.tipo === 'alumno' ? <PlanDeEstudio perfiles={perfiles} /> : null}

      {ofrecidos.length > 1 ? (
        <View style={styles.section}>
          <Text variant="caption" strong tone="muted" style={[styles.inset, styles.capitals]}>
            Cambiar de perfil
          </Text>
          {ofrecidos.map((perfil) => (
            <FilaPerfil
              key={perfil.id}
              perfil={perfil}
              activo={perfil.id === activo?.id}
              onPress={() => onElegir(perfil)}
            />
          ))}
          <Text variant="caption" tone="muted" style={styles.inset}>
            También: desliza el avatar ↕ para cambiar al instante.
          </Text>
        </View>
      ) : null}

      <View style={styles.section}>
        {activo?.tipo === 'alumno' ? (
          <FilaAccion
            icon="settings"
            texto="Completar mis datos"
            onPress={() => onIr('/(app)/(alumno)/completar-datos')}
          />
        ) : null}
        {activo?.tipo === 'profesor' ? (
          <>
            <FilaAccion
              icon="calendar"
              texto="Mis solicitudes"
              label={pendientes > 0 ? `Mis solicitudes, ${pendientes} pendientes` : undefined}
              onPress={() => onIr('/(app)/(profesor)/mis-solicitudes')}
            >
              {pendientes > 0 ? (
                <View style={styles.badge}>
                  <Text variant="caption" strong figures tone="warning">
                    {pendientes > 99 ? '99+' : pendientes}
                  </Text>
                </View>
              ) : null}
            </FilaAccion>
            <FilaAccion
              icon="settings"
              texto="Configuración"
              onPress={() => onIr('/(app)/(profesor)/configuracion')}
            />
          </>
        ) : null}
        <FilaAccion icon="log-out" texto="Cerrar sesión" peligro onPress={onSalir} />
      </View>
      <Text variant="caption" tone="muted" numberOfLines={1} style={styles.version}>
        {version}
      </Text>
    </>
  );
}

function PlanDeEstudio({ perfiles }: { perfiles: Perfiles }) {
  const { centro, plan } = usePlanDeEstudio(perfiles);
  return (
    <View style={styles.section}>
      <FilaDato icon="map-pin" texto="Centro" valor={centro} />
      {plan ? (
        <>
          <FilaDato icon="target" texto="Objetivo" valor={plan.objetivo} />
          <FilaDato icon="clock" texto="Tiempo/día" valor={plan.tiempo} />
          <FilaDato icon="book-open" texto="Método" valor={plan.metodo} />
        </>
      ) : (
        <Text variant="caption" tone="muted" style={styles.inset}>
          Completa el onboarding para ver tu plan aquí.
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: dimmed },
  panel: {
    position: 'absolute',
    top: 60,
    right: 12,
    width: 320,
    minWidth: 260,
    maxWidth: '94%',
    overflow: 'hidden',
    borderRadius: radius.m,
    backgroundColor: tone.white,
  },
  header: { flexDirection: 'row', alignItems: 'center', gap: space.m, padding: space.l },
  section: { paddingVertical: space.s, borderTopWidth: 1, borderTopColor: slate[200] },
  inset: { paddingHorizontal: space.l, paddingVertical: space.xs },
  capitals: { textTransform: 'uppercase', letterSpacing: 0.4 },
  badge: {
    minWidth: 28,
    alignItems: 'center',
    paddingHorizontal: space.s,
    borderRadius: radius.s,
    backgroundColor: tone.warningSoft,
  },
  version: {
    paddingHorizontal: space.l,
    paddingVertical: space.m,
    borderTopWidth: 1,
    borderTopColor: slate[200],
    textAlign: 'center',
  },
});
