/*
 * Lays out the editable fields of an inspection, with warnings and questions placed where they
 * arise. Values live in informe: each field reads from form and sends its change through cambiar,
 * so nothing is stored here. The reading only decides which fields are marked for checking and
 * whether the plate is questioned. Two confirmations, for another plate and for an earlier date,
 * are kept in the same form as the fields.
 */
import { View } from 'react-native';

import { Campo } from '@/shared/ui/forms/Campo';
import { CampoFechaEscrita } from '@/shared/ui/forms/CampoFechaEscrita';
import { FilaCasilla } from '@/shared/ui/forms/FilaCasilla';
import { Etiqueta } from '@/shared/ui/forms/Etiqueta';
import { Pastillas } from '@/shared/ui/forms/Pastillas';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { Accent } from '@/shared/ui/theme/Accent';
import { tone } from '@/shared/ui/theme/tokens';

import type { InformeItv } from '../../hooks/useInformeItv';
import {
  avisoFechas,
  type CampoItv,
  camposARevisar,
  etiquetaResultado,
  textoDiscrepancia,
} from '../../rules/itv';
import { RESULTADOS_ITV } from '../../services/itv';
import { Pareja } from './Pareja';

/**
 * Pairs of value and label for the pills, built once when the module loads.
 */
const RESULTADOS = RESULTADOS_ITV.map((resultado) => [resultado, etiquetaResultado(resultado)] as const);

interface FormularioItvProps {
  informe: InformeItv;
  matricula: string;
  hoy: string;
  /** Where in the form the question about an earlier inspection has come up. */
  onPregunta: (y: number) => void;
}

/** What was read on an ITV report, to be checked against the paper. */
export function FormularioItv({ informe, matricula, hoy, onPregunta }: FormularioItvProps) {
  const { lectura, noEsInforme, form, cambiar, ultima } = informe;
  // When the photo is not a report its reading is left aside, so it does not decide which fields
  // get the mark.
  const aRevisar = camposARevisar(noEsInforme ? null : lectura);
  // Takes the reading's names, such as fecha_inspeccion, while texto takes the form's, such as
  // fechaInspeccion; a field needs each in its own spelling.
  const marca = (campo: CampoItv) => (aRevisar.includes(campo) ? 'revisar' : undefined);
  // Worked out from what the form holds now, so correcting a date updates the warning at once.
  const aviso = noEsInforme ? null : avisoFechas(form.fechaInspeccion, form.fechaProxima, hoy);
  const texto = (nombre: 'fechaInspeccion' | 'fechaProxima' | 'km' | 'numInforme' | 'estacion') => ({
    value: form[nombre],
    // Sends a change with a single field, such as { km: '84500' }, and keeps the text as typed.
    onChangeText: (valor: string) => cambiar({ [nombre]: valor }),
  });
  // The plate is questioned only when matricula_coincide is exactly false; null or a missing
  // reading asks nothing. The question about an earlier inspection hangs on ultima instead.
  // Pressing the chosen result again clears it to null, and any value but "favorable", null
  // included, takes the danger accent.
  return (
    <>
      {noEsInforme ? (
        <LineaAviso tone="warning">
          No parece un informe de ITV. Repite la foto o rellena los datos a mano.
        </LineaAviso>
      ) : null}
      {lectura?.matricula_coincide === false ? (
        <>
          <LineaAviso tone="danger">{textoDiscrepancia(lectura.matricula, matricula)}</LineaAviso>
          <FilaCasilla
            label="Sí, es de este vehículo"
            checked={form.confirmada}
            onToggle={() => cambiar({ confirmada: !form.confirmada })}
          />
        </>
      ) : null}
      {ultima === null ? null : (
        <View onLayout={({ nativeEvent }) => onPregunta(nativeEvent.layout.y)}>
          <LineaAviso tone="danger">
            {`La última inspección registrada es del ${ultima} y esta (${form.fechaInspeccion || '?'}) es anterior. Lo normal es el año mal leído: corrígelo arriba, o confirma que es una inspección antigua.`}
          </LineaAviso>
          <FilaCasilla
            label="Sí, es una inspección anterior"
            checked={form.anteriorConfirmada}
            onToggle={() => cambiar({ anteriorConfirmada: !form.anteriorConfirmada })}
          />
        </View>
      )}
      <Pareja>
        <CampoFechaEscrita
          orden="AAAA-MM-DD"
          label="Fecha de inspección *"
          mark={marca('fecha_inspeccion')}
          {...texto('fechaInspeccion')}
        />
        <CampoFechaEscrita
          orden="AAAA-MM-DD"
          label="Próxima inspección"
          mark={marca('fecha_proxima')}
          {...texto('fechaProxima')}
        />
      </Pareja>
      {aviso ? <LineaAviso tone="warning">{aviso}</LineaAviso> : null}
      <Etiqueta label="Resultado" mark={marca('resultado')}>
        <Accent value={form.resultado === 'favorable' ? tone.success : tone.danger}>
          <Pastillas
            label="Resultado"
            options={RESULTADOS}
            value={form.resultado ?? undefined}
            onChange={(resultado) => cambiar({ resultado: resultado === form.resultado ? null : resultado })}
          />
        </Accent>
      </Etiqueta>
      <Campo
        label="Kilómetros del cuentakilómetros"
        mark={marca('km')}
        placeholder="Los que anotó la estación"
        keyboardType="number-pad"
        {...texto('km')}
      />
      <Pareja>
        <Campo
          label="Nº de informe"
          placeholder="Opcional"
          keyboardType="number-pad"
          {...texto('numInforme')}
        />
        <Campo label="Estación" placeholder="Opcional" {...texto('estacion')} />
      </Pareja>
    </>
  );
}
