/*
 * Puts the toast held in the toast store on screen and animates it in and out. Mounted hosts queue
 * their ids in one shared list, and the host at its end renders the card. The store decides what
 * is said and whether it shows; the card keeps its own `drawn` flag and two animated values, so it
 * can stay mounted while it slides away. A tap on the card goes back to the store through `hide`,
 * and the resulting change starts the exit.
 */
import { useEffect, useId, useState } from 'react';
import { AccessibilityInfo, Animated, Pressable, StyleSheet, View } from 'react-native';
import { create } from 'zustand';

import { Icono, type NombreIcono } from '../basics/Icono';
import { Text } from '../basics/Text';
import { Encima } from '../layers/Capa';
import { useNativeDriver } from '../layers/useDeslizar';
import { radius, signal, space, tone } from '../theme/tokens';
import { useMenosMovimiento } from '../theme/useMenosMovimiento';
import { type ToastKind, useToastStore } from './useToastStore';

const WAY = 120;

const LOOKS: Record<ToastKind, { color: string; icon: NombreIcono }> = {
  success: { color: signal.good, icon: 'check-circle' },
  error: { color: signal.bad, icon: 'x-circle' },
  warning: { color: signal.fair, icon: 'alert-triangle' },
  info: { color: tone.navy, icon: 'info' },
};

/**
 * Ids of the mounted hosts, in mounting order.
 */
const useHosts = create<string[]>(() => []);

/** Draws the toast of the moment. A screen outside `(app)` brings its own host: of two, the later one draws. */
export function ToastHost() {
  const id = useId();
  useEffect(() => {
    // `true` replaces the state. Without it zustand would merge the array into a plain object, and
    // `at` and `filter` would be gone.
    useHosts.setState((hosts) => [...hosts, id], true);
    return () => useHosts.setState((hosts) => hosts.filter((host) => host !== id), true);
  }, [id]);
  return useHosts((hosts) => hosts.at(-1) === id) ? <Toast /> : null;
}

function Toast() {
  const { visible, message, title, kind, hide } = useToastStore();
  const less = useMenosMovimiento();
  // Outlasts `visible` by the slide out.
  const [drawn, setDrawn] = useState(false);
  const [opacity] = useState(() => new Animated.Value(0));
  const [offset] = useState(() => new Animated.Value(-WAY));

  // Follows the store itself: a toast may go and come within one drawing.
  useEffect(() => {
    function follow(shown: boolean) {
      const fade = { toValue: shown ? 1 : 0, duration: 180, useNativeDriver };
      if (shown) {
        setDrawn(true);
        Animated.timing(opacity, fade).start();
        Animated.spring(offset, { toValue: 0, friction: 8, tension: 60, useNativeDriver }).start();
      } else {
        Animated.timing(opacity, fade).start();
        // A toast that returns during these 220 ms starts the spring on the same value, which ends
        // this animation with `finished` false, so the card stays mounted.
        Animated.timing(offset, { toValue: -WAY, duration: 220, useNativeDriver }).start(
          ({ finished }) => finished && setDrawn(false),
        );
      }
    }
    // `subscribe` reports later changes only; a toast already showing when this host takes over
    // has to be picked up here.
    if (useToastStore.getState().visible) follow(true);
    return useToastStore.subscribe((now, before) => {
      // A message replaced while visible changes the text by rendering and does not play the
      // entrance again.
      if (now.visible !== before.visible) follow(now.visible);
    });
  }, [offset, opacity]);

  useEffect(() => {
    // Title 'Error' with message 'Sin red' is read as "Error. Sin red". A replaced message is
    // announced too, the same one repeated while visible is not.
    if (visible) AccessibilityInfo.announceForAccessibility(title ? `${title}. ${message}` : message);
  }, [visible, title, message]);

  if (!drawn) return null;
  const { color, icon } = LOOKS[kind];
  // With less motion the card only fades, yet `offset` still runs, because its end is what
  // unmounts the card.
  const motion = [{ opacity }, !less && { transform: [{ translateY: offset }] }];
  return (
    <>
      {/* `Animated` stops a value that no view holds, and `Encima` mounts the card anew when a layer opens or closes. */}
      <Animated.View style={[styles.place, motion]} />
      <Encima>
        <Animated.View style={[styles.place, motion]} pointerEvents={visible ? 'auto' : 'none'}>
          <Pressable
            onPress={hide}
            accessibilityRole="alert"
            accessibilityHint="Toca para cerrar"
            style={[styles.card, { backgroundColor: color }]}
          >
            <Icono name={icon} size={22} color={tone.white} />
            <View style={styles.texts}>
              {title ? (
                <Text strong tone="white" numberOfLines={1}>
                  {title}
                </Text>
              ) : null}
              <Text tone="white">{message}</Text>
            </View>
            <Icono name="x" size={18} color={tone.white} />
          </Pressable>
        </Animated.View>
      </Encima>
    </>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', top: 50, left: 12, right: 12, zIndex: 1000 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    padding: space.l,
    borderRadius: radius.m,
    boxShadow: '0 8px 24px rgba(15, 23, 42, 0.24)',
  },
  texts: { flex: 1 },
});
