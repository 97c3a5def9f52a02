import { View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { tone } from '@/shared/ui/theme/tokens';

import type { Duda } from '../../hooks/useDuda';

/** Why the last confirmation failed, and that it may have been registered all the same. */
export const AvisosMovimiento = ({ fallo, duda }: { fallo: string | null; duda: Duda }) => (
  <>
    {fallo ? (
      <View accessible role="alert">
        <LineaAviso tone="danger">{fallo}</LineaAviso>
      </View>
    ) : null}
    {duda.pendienteAntes === undefined ? null : (
      <LineaAviso
        tone="warning"
        loading={duda.sinReleer && duda.releyendo}
        right={
          duda.sinReleer ? (
            <Button size="sm" variant="outline" accent={tone.warning} onPress={duda.releer}>
              Reintentar
            </Button>
          ) : null
        }
      >
        No se sabe si se ha registrado.
      </LineaAviso>
    )}
  </>
);
