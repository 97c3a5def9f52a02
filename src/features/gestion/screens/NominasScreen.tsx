/*
 * Shows one month's payslips with their gross and net totals above. The month is the only state
 * kept here: moving it changes the period of the query, and rows and totals follow from the
 * answer. The totals are added up from the rows, not asked for.
 */
import { useState } from 'react';

import { formatCurrency } from '@/shared/format/dinero';
import { FilaCifras } from '@/shared/ui/basics/FilaCifras';
import { BarraMes } from '@/shared/ui/date/BarraMes';
import { MarcoLista } from '@/shared/ui/screen/MarcoLista';
import { signal } from '@/shared/ui/theme/tokens';

import { NominaCard } from '../components/rrhh/NominaCard';
import { useNominas } from '../queries';
import { mesActual, mesLabel, mesOffset, periodoDe } from '../rules/meses';

/** The payslips of one month, under their totals. */
export function NominasScreen() {
  // The function form reads the clock only on the first render; the month then stays until it is
  // moved.
  const [mes, setMes] = useState(() => mesActual(new Date()));
  // The state is text such as 2026-03, which the query takes as mes 3 and anio 2026.
  const query = useNominas(periodoDe(mes));
  // A month without payslips adds up to 0; before there is data, formatCurrency gets undefined.
  const total = (campo: 'total_devengado' | 'liquido') =>
    formatCurrency(query.data?.reduce((suma, nomina) => suma + nomina[campo], 0));
  return (
    <MarcoLista
      query={query}
      loadingText="Cargando nóminas..."
      bar={
        <BarraMes
          mes={mesLabel(mes)}
          subject="las nóminas"
          onMove={(meses) => setMes(mesOffset(mes, meses))}
        />
      }
      header={
        <FilaCifras
          figures={[
            { label: 'Total Bruto', value: total('total_devengado') },
            { label: 'Total Neto', value: total('liquido'), color: signal.good },
          ]}
        />
      }
      keyExtractor={(nomina) => String(nomina.id)}
      renderRow={(nomina) => <NominaCard nomina={nomina} />}
      empty={{
        icon: 'material:request-quote',
        title: 'No hay nóminas',
        text: 'No se encontraron nóminas para este período',
      }}
    />
  );
}
