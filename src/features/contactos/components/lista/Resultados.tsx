/*
 * Searches contacts by a text and hands the rows to ListaContactos. An answer without rows offers
 * a button to create a contact instead.
 */
import { Button } from '@/shared/ui/basics/Button';
import { Vacio } from '@/shared/ui/states/Vacio';

import { useContactos } from '../../queries';
import { filaDeContacto } from '../../rules/filas';
import { ListaContactos, type Seleccion } from './ListaContactos';

interface ResultadosProps extends Seleccion {
  /**
   * Serves as search term and as button label. onCrear gets no argument, so the caller must keep
   * the text itself.
   */
  texto: string;
  onCrear: () => void;
}

export function Resultados({ texto, onCrear, ...seleccion }: ResultadosProps) {
  const consulta = useContactos(texto);
  // Undefined until there is an answer; the title then goes without a count.
  const { data } = consulta;
  return (
    <ListaContactos
      {...seleccion}
      titulo={data ? `Resultados (${data.total})` : 'Resultados'}
      consulta={consulta}
      filas={(data?.results ?? []).map(filaDeContacto)}
      vacio={
        <Vacio icon="search" title="Sin resultados">
          <Button icon="plus" onPress={onCrear}>{`Crear "${texto}"`}</Button>
        </Vacio>
      }
    />
  );
}
