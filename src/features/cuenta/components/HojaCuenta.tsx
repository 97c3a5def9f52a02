/*
 * Draws the account sheet over the screen: the layer, the dimmed backdrop and the panel outside,
 * the account's own content inside. The outer part handles opening, closing and size, while the
 * inner one builds its sections from the user, the offered profiles and the active one. Some rows
 * depend on the type of the active profile and are looked up in `accountRows`. Choices go out
 * through callbacks; nothing here closes the sheet after one, so the caller has to.
 */
import type { Href } from 'expo-router';
import { Suspense, useState } from 'react';
import { Animated, Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import type { Identidad } from '@/features/acceso';
import { nombreAlcance } from '@/shared/edition/identities';
import { formatVersionLinea, leerVersionApp } from '@/shared/edition/version';
import { accountRows } from '@/shared/session/accountRows';
import type { User } from '@/shared/session/records';
import { Text } from '@/shared/ui/basics/Text';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { Capa } from '@/shared/ui/layers/Capa';
import { useDeslizar } from '@/shared/ui/layers/useDeslizar';
import { dimmed, radius, slate, space, tone } from '@/shared/ui/theme/tokens';

import type { Perfiles } from '../hooks/usePerfiles';
import { etiquetaDeTipo, inicialDe } from '../rules/cuenta';
import { Avatar } from './Avatar';
import { FilaPerfil } from './FilaPerfil';
import { FilaAccion } from './FilasCuenta';

interface HojaCuentaProps {
  visible: boolean;
  /**
   * May be null: the name then gives way to the email and at last to a dash.
   */
  user: User | null;
  foto: string | null;
  perfiles: Perfiles;
  /**
   * Called by the back action and by a tap on the backdrop.
   */
  onClose: () => void;
  onElegir: (perfil: Identidad) => void;
  onIr: (ruta: Href) => void;
  onSalir: () => void;
}

/** Hangs below the avatar: who is signed in, as what, and what can be done about it. */
export function HojaCuenta({ visible, onClose, ...content }: HojaCuentaProps) {
  // The layer follows `open` and not `visible`, and the fade follows `progress`. Back is passed on
  // only while `visible` holds, so a layer that is still open after that cannot ask to close
  // twice.
  const { open, progress, onLayout } = useDeslizar(visible);
  // The panel starts 60 from the top, so taking off 60 and `space.xl` keeps that last margin below
  // it: a height of 800 allows 740 less `space.xl`. Longer content scrolls inside.
  const { height } = useWindowDimensions();
  // The backdrop is drawn before the panel, so the panel lies on top and a tap on it does not
  // close the sheet.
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
  // The initialiser runs once for each mount, so the version is not read and formatted again on
  // every render.
  const [version] = useState(() => formatVersionLinea(leerVersionApp()));
  // Without an active profile, or with a type that has no entry, the fallback `{}` leaves both
  // parts undefined and their places empty.
  const { summary: Summary, actions: Actions } = accountRows[activo?.tipo ?? ''] ?? {};
  // The active profile may be absent from the offered ones; `centre` is then null, even though the
  // header still names the type.
  const enUso = ofrecidos.find(({ id }) => id === activo?.id);
  const centre = enUso ? (nombreAlcance(enUso) ?? enUso.label) : null;
  // The two parts wait in separate `Suspense` boundaries without a fallback, so one that is still
  // loading hides only itself. Signing out stands outside both and stays within reach. The list
  // for changing profile needs at least two offered, since with one there is nothing to change to.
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

      <Suspense>
        {Summary ? (
          <View style={styles.section}>
            <Summary centre={centre} onOpen={onIr} />
          </View>
        ) : null}
      </Suspense>

      {ofrecidos.length > 1 ? (
        <View style={styles.section}>
          <TituloSeccion capitals style={styles.inset}>
            Cambiar de perfil
          </TituloSeccion>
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
        <Suspense>{Actions ? <Actions centre={centre} onOpen={onIr} /> : null}</Suspense>
        <FilaAccion icon="log-out" texto="Cerrar sesión" peligro onPress={onSalir} />
      </View>
      <Text variant="caption" tone="muted" numberOfLines={1} style={styles.version}>
        {version}
      </Text>
    </>
  );
}

/**
 * The width of 320 gives way on a narrow window: 94% of 320 is about 301, and `minWidth` stops the
 * shrinking at 260. `overflow` clips the content to the rounded corners.
 */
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
  version: {
    paddingHorizontal: space.l,
    paddingVertical: space.m,
    borderTopWidth: 1,
    borderTopColor: slate[200],
    textAlign: 'center',
  },
});
