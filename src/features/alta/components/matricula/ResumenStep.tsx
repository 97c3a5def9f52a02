/*
 * Shows what is about to be opened and lets the user open it. The names chosen earlier come as
 * props and show at once, while the tariff, the items and the total wait for previa. Without
 * previa the button is disabled; while abriendo is true it shows as loading and the way back is
 * closed. The total is taken from the preview as it stands and is not added up from the rows.
 */
import { View } from 'react-native';

import { formatCurrency as euros } from '@/shared/format/dinero';
import { Button } from '@/shared/ui/basics/Button';
import { FilaDato } from '@/shared/ui/basics/FilaDato';
import { Text } from '@/shared/ui/basics/Text';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { Cargando } from '@/shared/ui/states/Cargando';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';

import type { PreviaMatricula } from '../../services/matriculas';
import { Fallo } from '@/shared/ui/states/Fallo';
import { Paso } from '@/shared/ui/screen/Paso';

interface ResumenStepProps {
  persona: string | null;
  centro: string | null;
  permiso: string | null;
  /** Null: the person came directly. */
  captador: string | null;
  previa: PreviaMatricula | undefined;
  cargando: boolean;
  error: string | null;
  abriendo: boolean;
  onReintentar: () => unknown;
  onAbrir: () => void;
  onAtras: () => void;
}

/**
 * The rest object nombres holds what is not picked out by name: persona, centro, permiso and
 * captador.
 */
export function ResumenStep({
  previa,
  cargando,
  error,
  abriendo,
  onReintentar,
  onAbrir,
  onAtras,
  ...nombres
}: ResumenStepProps) {
  return (
    <Paso
      title="Resumen"
      action={
        <>
          {previa ? (
            <FilaDato
              label="Total"
              value={
                <Text variant="headline" figures>
                  {euros(previa.total)}
                </Text>
              }
            />
          ) : null}
          <Button size="lg" disabled={!previa} loading={abriendo} onPress={onAbrir}>
            Abrir matrícula
          </Button>
        </>
      }
      exit={{ disabled: abriendo, onPress: onAtras }}
    >
      <View>
        <FilaDato label="Alumno" value={nombres.persona} strong />
        <FilaDato label="Centro" value={nombres.centro} divider />
        <FilaDato label="Permiso" value={nombres.permiso} divider />
        <FilaDato label="Lo trajo" value={nombres.captador ?? 'Directo'} divider />
        <FilaDato label="Tarifa" value={previa?.tarifaGrupo} divider />
      </View>
      <TituloSeccion>Conceptos de alta</TituloSeccion>
      {cargando ? <Cargando /> : <Fallo text={error} onRetry={onReintentar} />}
      {previa ? <Conceptos {...previa} /> : null}
      <Text variant="caption" tone="muted">
        El cobro se hace después, desde la ficha o la web.
      </Text>
    </Paso>
  );
}

/**
 * Takes the fields of the preview as props. The position is the key, so two items with the same
 * text do not clash. An amount of null is shown as a dash, whereas 0 is formatted as money like
 * any other. The excluded items are named in one line under the list, with a general wording when
 * referidor is null or undefined.
 */
const Conceptos = ({ conceptos, excluidos, referidor }: PreviaMatricula) => (
  <>
    <View>
      {conceptos.map(({ concepto, importe }, i) => (
        <FilaDato key={i} label={concepto} value={importe === null ? '—' : euros(importe)} />
      ))}
    </View>
    {excluidos.length > 0 ? (
      <LineaAviso tone="muted">
        Los cobra {referidor ?? 'el centro que lo trajo'}: {excluidos.join(', ')}
      </LineaAviso>
    ) : null}
  </>
);
