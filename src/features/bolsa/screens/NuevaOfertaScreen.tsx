/*
 * Shows the form for a new offer once the status has at least one school to publish with.
 * Otherwise `Carga` takes the query and deals with loading and failure, and its child explains
 * that there is no school.
 */
import { useVolver } from '@/shared/navigation/useVolver';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Carga } from '@/shared/ui/states/Carga';
import { Mensaje } from '@/shared/ui/states/Mensaje';
import { Accent } from '@/shared/ui/theme/Accent';

import { BOLSA_COLOR } from '../colores';
import { FormularioOferta } from '../components/nueva/FormularioOferta';
import { useBolsaEstado } from '../queries';
import { franquiciasDe } from '../rules/catalogo';

export function NuevaOfertaScreen() {
  const consulta = useBolsaEstado();
  const volver = useVolver('/(app)/(profesor)/(tabs)/bolsa');
  // The choice below looks at the data and not at the state of the query, so a refetch in the
  // background does not replace a form that is being filled in.
  const estado = consulta.data;
  return (
    <Accent value={BOLSA_COLOR}>
      {estado && franquiciasDe(estado).length > 0 ? (
        <FormularioOferta estado={estado} onPublicada={volver} />
      ) : (
        <Pantalla>
          <Carga query={consulta} error={{ title: 'No se han podido cargar tus autoescuelas.' }}>
            {() => (
              <Mensaje
                icon="alert-circle"
                title="No tienes ninguna autoescuela con la que publicar."
                text="Pide a tu autoescuela que te dé de alta en la bolsa o activa tu propia autoescuela."
              />
            )}
          </Carga>
        </Pantalla>
      )}
    </Accent>
  );
}
