import { Stack } from 'expo-router';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { MotivoApagado } from '@/shared/ui/states/MotivoApagado';
import { slate } from '@/shared/ui/theme/tokens';

import { useSociedad } from '../hooks/useSociedad';
import { SinConexionBanner } from './SinConexionBanner';

interface MarcoFormularioProps {
  title: string;
  /** Why it cannot be sent; it stands at the top and below the buttons. */
  bloqueo: string | null;
  /** What the form itself still lacks: said below the buttons only. */
  falta?: string | null;
  /** A notice of where the invoice comes from, above everything. */
  origen?: ReactNode;
  botones: ReactNode;
  children: ReactNode;
}

/** What the forms of a new purchase, a new invoice and a corrective one stand in. */
export function MarcoFormulario({ title, bloqueo, falta, origen, botones, children }: MarcoFormularioProps) {
  const { dataUpdatedAt } = useSociedad();
  const motivo = bloqueo ?? falta;
  const pie = (
    <>
      {botones}
      <MotivoApagado motivo={motivo} />
    </>
  );
  return (
    <>
      <Stack.Screen options={{ title }} />
      <SinConexionBanner dataUpdatedAt={dataUpdatedAt} />
      <Pantalla background={slate[100]} footer={pie}>
        {origen}
        {bloqueo ? (
          <View role="alert">
            <LineaAviso tone="warning" icon="lock">
              {bloqueo}
            </LineaAviso>
          </View>
        ) : null}
        {children}
      </Pantalla>
    </>
  );
}
