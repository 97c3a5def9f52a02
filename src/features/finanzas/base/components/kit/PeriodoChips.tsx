/*
 * Offers the periods as tabs, plus a sheet for choosing another year. The caller owns the period
 * and the year; only whether the sheet is open is kept here. The first tap on the year tab selects
 * it with the current `anio`, and a further tap opens the sheet. The other tabs report the same
 * year along with their period.
 */
import { useState } from 'react';

import { etiquetaChip, type Periodo, PERIODOS } from '@/shared/format/periodos';
import { Pastillas } from '@/shared/ui/forms/Pastillas';

import { FiltrosSheet } from './FiltrosSheet';

const ANIO = { flex: 1.5 };
/**
 * The arrow and the hint appear only while the year is the chosen period, because only then does a
 * tap open the sheet.
 */
const ANIO_ELEGIDO = { ...ANIO, icon: 'chevron-down', hint: 'Elegir otro ejercicio' } as const;

interface PeriodoChipsProps {
  periodo: Periodo;
  anio: number;
  /** The years on offer, newest first. */
  anios: readonly number[];
  onChange: (periodo: Periodo, anio: number) => void;
}

/** Today, this week, this month or a year. A tap on the chosen year offers the others. */
export function PeriodoChips({ periodo, anio, anios, onChange }: PeriodoChipsProps) {
  const [eligiendo, setEligiendo] = useState(false);
  const delAnio = periodo === 'anio' ? ANIO_ELEGIDO : ANIO;
  return (
    <>
      <Pastillas
        tabs
        white
        label="Periodo"
        value={periodo}
        options={PERIODOS.map((uno) => [uno, etiquetaChip(uno, anio), uno === 'anio' ? delAnio : undefined])}
        onChange={(uno) => (uno === 'anio' && periodo === 'anio' ? setEligiendo(true) : onChange(uno, anio))}
      />
      <FiltrosSheet
        visible={eligiendo}
        onClose={() => setEligiendo(false)}
        titulo="Ejercicio"
        secciones={[
          {
            clave: 'anio',
            titulo: 'Año',
            opciones: anios.map(String).map((uno) => ({ value: uno, label: uno })),
            valor: String(anio),
            // The sheet compares strings, so a year leaves as "2024" and is turned back into the
            // number 2024. One choice is enough here, so the sheet closes without waiting for
            // "Listo".
            onChange(uno) {
              onChange('anio', Number(uno));
              setEligiendo(false);
            },
          },
        ]}
      />
    </>
  );
}
