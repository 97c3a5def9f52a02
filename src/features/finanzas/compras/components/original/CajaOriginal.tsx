/*
 * Previews the original of an invoice in a box of fixed height and asks the parent to open it in
 * full. `CajaOriginal` picks what fills the box from `original` and `error`: an image to scroll,
 * an error with a retry, a card for other files, or a spinner. `Pagina` handles the image: it
 * learns its proportions once loaded, and holds the scroll of the screen while a finger is on a
 * page taller than the box.
 */
import { type ReactNode, useState } from 'react';
import { ActivityIndicator, Pressable, ScrollView, StyleSheet, View } from 'react-native';

import type { FicheroDescargado } from '@/features/finanzas/base';
import { Button } from '@/shared/ui/basics/Button';
import { Icono } from '@/shared/ui/basics/Icono';
import { Imagen } from '@/shared/ui/basics/Imagen';
import { Text } from '@/shared/ui/basics/Text';
import { useSujetarScroll } from '@/shared/ui/screen/scrollSujeto';
import { useAccent } from '@/shared/ui/theme/Accent';
import { radius, slate, space, tone } from '@/shared/ui/theme/tokens';

/**
 * Serves as the height of the box, the height of the image until its proportions are known, and
 * the limit above which the page counts as overflowing. The three have to stay equal.
 */
const ALTO = 260;
/**
 * Shared by the pressables that open the original, so a screen reader announces them alike. `as
 * const` keeps the role a literal, as the prop type requires.
 */
const VER = {
  accessibilityRole: 'button',
  accessibilityLabel: 'Ver el original a pantalla completa',
} as const;

interface CajaOriginalProps {
  original: FicheroDescargado | undefined;
  error: string | null;
  onRetry: () => void;
  onAbrir: () => void;
}

const Lupa = () => (
  <View style={styles.lupa}>
    <Icono name="maximize-2" size={16} color={tone.white} />
  </View>
);

/** A page at the full width of the box, read by scrolling inside it. */
function Pagina({ uri, onAbrir }: { uri: string; onAbrir: () => void }) {
  // Null until the image loads. A page of 1000 by 1400 gives about 0.71, so in a box 350 wide it
  // becomes 490 high and overflows the 260. A size of zero is ignored, as it would give no usable
  // ratio.
  const [aspectRatio, setAspectRatio] = useState<number | null>(null);
  const [desborda, setDesborda] = useState(false);
  // Says whether a finger is on the page. Both this and `desborda` are needed to hold the screen,
  // so a page that fits leaves the outer scroll free.
  const [dentro, setDentro] = useState(false);
  // Called on four events, since a touch can finish as a lift, a cancel, the end of a drag or the
  // end of the momentum. Missing one could leave the screen held; running it twice changes
  // nothing.
  const soltar = () => setDentro(false);
  // Else the screen around it would scroll, or reload, under the same finger.
  useSujetarScroll(dentro && desborda, { siempre: true });

  // The magnifier is a sibling of the scroll view and not inside it, so it stays in the corner
  // while the page moves.
  return (
    <>
      <ScrollView
        accessibilityLabel="Original de la factura; desliza para recorrerlo"
        nestedScrollEnabled
        persistentScrollbar
        contentContainerStyle={styles.pagina}
        onContentSizeChange={(_, alto) => setDesborda(alto > ALTO)}
        onTouchStart={() => setDentro(true)}
        onTouchEnd={soltar}
        onTouchCancel={soltar}
        onScrollEndDrag={soltar}
        onMomentumScrollEnd={soltar}
      >
        <Pressable {...VER} onPress={onAbrir}>
          <Imagen
            source={{ uri }}
            contentFit="cover"
            // Each download goes to the same address.
            cachePolicy="none"
            style={[styles.imagen, aspectRatio ? { aspectRatio } : { height: ALTO }]}
            onLoad={({ source: { width, height } }) =>
              width > 0 && height > 0 && setAspectRatio(width / height)
            }
          />
        </Pressable>
      </ScrollView>
      <Pressable {...VER} hitSlop={10} style={styles.esquina} onPress={onAbrir}>
        <Lupa />
      </Pressable>
    </>
  );
}

/** The original of an invoice in a box of one height, so that the form below does not move when it arrives. */
export function CajaOriginal({ original, error, onRetry, onAbrir }: CajaOriginalProps) {
  const accent = useAccent();

  // The order matters. An image already downloaded wins over an error, so a later failure does not
  // take it off the screen; for other files the error comes first.
  function contenido(): ReactNode {
    // The key remounts `Pagina` when the address changes, so the proportions and overflow of one
    // file are not applied to the next.
    if (original?.mime.startsWith('image/'))
      return <Pagina key={original.uri} uri={original.uri} onAbrir={onAbrir} />;
    if (error)
      return (
        <View style={styles.centro} accessibilityLiveRegion="polite">
          <Icono name="alert-circle" size={32} color={tone.muted} />
          <Text tone="muted" style={styles.texto}>
            {error}
          </Text>
          <Button variant="outline" onPress={onRetry}>
            Reintentar
          </Button>
        </View>
      );
    // Covers both the file that is not an image and the wait. Without `original` it is a spinner
    // and the press is disabled, as there is nothing to open yet.
    return (
      <Pressable {...VER} disabled={!original} style={styles.centro} onPress={onAbrir}>
        {original ? (
          <>
            <Icono name="file-text" size={40} color={accent} />
            <View>
              <Text variant="headline" style={styles.texto}>
                Original en PDF
              </Text>
              <Text tone="muted" style={styles.texto}>
                Toca para verlo
              </Text>
            </View>
            <View style={styles.esquina}>
              <Lupa />
            </View>
          </>
        ) : (
          <ActivityIndicator size="large" color={accent} />
        )}
      </Pressable>
    );
  }

  return <View style={styles.caja}>{contenido()}</View>;
}

/**
 * The suffix "b3" is the alpha of a hex colour, 179 of 255 or about 70 %, so it needs `slate[900]`
 * to be a six-digit hex value.
 */
const styles = StyleSheet.create({
  caja: {
    height: ALTO,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: slate[200],
    borderRadius: radius.m,
    backgroundColor: tone.white,
  },
  centro: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.m, padding: space.l },
  texto: { textAlign: 'center' },
  pagina: { flexGrow: 1, justifyContent: 'center' },
  imagen: { width: '100%' },
  esquina: { position: 'absolute', right: space.m, bottom: space.m },
  lupa: { padding: 10, borderRadius: radius.l, backgroundColor: slate[900] + 'b3' },
});
