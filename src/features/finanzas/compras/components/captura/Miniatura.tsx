/*
 * Asks direccionDe for the address of a stored file, keeps it in state and draws the picture once
 * it has come. Until then, and for types other than images, the icon is shown.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icono } from '@/shared/ui/basics/Icono';
import { Imagen } from '@/shared/ui/basics/Imagen';
import { radius, tone } from '@/shared/ui/theme/tokens';

import { direccionDe } from '../../jobs/captura/ficheros';

/** A capture's first page; a sign in place of a PDF, or of a picture that is gone. */
export function Miniatura({ nombre, mime }: { nombre: string; mime: string }) {
  const [uri, setUri] = useState<string | null>(null);
  useEffect(() => {
    // The empty handler absorbs a failed lookup: on a first try uri stays null and the icon
    // remains, with no unhandled rejection.
    if (mime.startsWith('image/')) direccionDe(nombre).then(setUri, () => {});
  }, [nombre, mime]);
  return (
    <View style={styles.marco} aria-hidden>
      {uri ? (
        <Imagen source={{ uri }} contentFit="cover" cachePolicy="none" style={StyleSheet.absoluteFill} />
      ) : (
        <Icono name="file-text" size={22} color={tone.warning} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  marco: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 44,
    height: 56,
    overflow: 'hidden',
    borderRadius: radius.s,
    backgroundColor: tone.white,
  },
});
