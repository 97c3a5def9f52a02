/*
 * Shows the month's billable total as a large figure, followed by any warnings about it.
 */
import { StyleSheet } from 'react-native';

import { fmtHoras } from '@/features/agenda';
import { Card } from '@/shared/ui/basics/Card';
import { Text } from '@/shared/ui/basics/Text';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { space } from '@/shared/ui/theme/tokens';

import { avisosDelMes } from '../../rules/horas';
import type { HorasMesProfesor } from '../../services/horas';

/**
 * `avisosDelMes` turns the count of unsigned classes and the non-computable hours into warning
 * texts. Each text doubles as its React key, so the texts must differ from one another. An empty
 * list leaves just the title and the figure.
 */
export const TotalFacturable = ({ horas }: { horas: HorasMesProfesor }) => (
  <Card style={styles.card}>
    <TituloSeccion capitals>TOTAL FACTURABLE</TituloSeccion>
    <Text variant="display" tone="accent" figures>
      {fmtHoras(horas.total)}
    </Text>
    {avisosDelMes(horas.sinFirma.n, horas.noComputables).map((aviso) => (
      <LineaAviso key={aviso} tone="warning">
        {aviso}
      </LineaAviso>
    ))}
  </Card>
);

/**
 * The same gap separates title, figure and warnings.
 */
const styles = StyleSheet.create({ card: { gap: space.s } });
