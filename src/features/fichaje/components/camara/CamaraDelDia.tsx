import { type ReactNode, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { contar } from '@/shared/format/texto';
import { Text } from '@/shared/ui/basics/Text';
import { columna } from '@/shared/ui/theme/columna';
import { space } from '@/shared/ui/theme/tokens';
import { ThemedSurface } from '@/shared/ui/theme/useThemeColor';

import type { Reconocedor } from '../../hooks/useReconocimiento';
import { contarPoolFacial } from '../../rules/camara';
import { textoFichajesPendientes, textoPreparacion } from '../../rules/recuento';
import type { ProgresoPreparacion } from '../../types';
import { BotonFirmar } from './BotonFirmar';
import { AMBAR, VELO } from './colores';
import { FichajeCamara } from './FichajeCamara';

interface CamaraDelDiaProps extends Reconocedor {
  /** The first lines of the dark band at the top, in white. */
  cabecera: ReactNode;
  prep: ProgresoPreparacion;
  /** How many events wait to be sent. */
  pendientes: number;
  /** The label of the button for signing. */
  textoBoton: string;
  onFirmar: () => void;
  /** Drawn over all of it. */
  children?: ReactNode;
}

/** A clock in face mode: the camera, how the day stands, and the way out for whoever is not recognised. */
export function CamaraDelDia({
  cabecera,
  prep,
  pendientes,
  textoBoton,
  onFirmar,
  children,
  ...reconocedor
}: CamaraDelDiaProps) {
  const { top, bottom } = useSafeAreaInsets();
  const [sugerirFirma, setSugerirFirma] = useState(false);
  const reconocibles = contarPoolFacial(reconocedor.alumnos, reconocedor.getEmbedding);
  const aviso =
    textoPreparacion(prep) ??
    (reconocibles === 0 ? `Ninguna cara de referencia válida — usa «${textoBoton}»` : null);

  return (
    <ThemedSurface value={false}>
      <FichajeCamara
        {...reconocedor}
        textoBotonFallback={textoBoton}
        onSugerenciaFirmaChange={setSugerirFirma}
      >
        <StatusBar barStyle="light-content" />
        <View style={[styles.banda, { paddingTop: top + space.s }]}>
          <View style={columna}>
            {cabecera}
            <Text tone="white" figures style={[styles.linea, aviso !== null && styles.aviso]}>
              {aviso ?? `Reconociendo entre ${contar(reconocibles, 'alumno')}`}
            </Text>
            {pendientes > 0 ? (
              <Text style={[styles.linea, styles.aviso]}>{textoFichajesPendientes(pendientes)}</Text>
            ) : null}
          </View>
        </View>
        <View style={[styles.pie, { bottom: bottom + space.l }]}>
          <BotonFirmar texto={textoBoton} resaltado={sugerirFirma} onPress={onFirmar} />
        </View>
        {children}
      </FichajeCamara>
    </ThemedSurface>
  );
}

const styles = StyleSheet.create({
  banda: { paddingHorizontal: space.l, paddingBottom: space.m, backgroundColor: VELO },
  linea: { textAlign: 'center' },
  aviso: { color: AMBAR },
  pie: { position: 'absolute', alignSelf: 'center', maxWidth: '90%' },
});
