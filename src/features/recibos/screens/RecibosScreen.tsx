/*
 * Shows the list of receipts: the query feeds MarcoLista, which is given the summary as header, a
 * card for each row and the text for an empty list.
 */
import { useRefrescarAlVolver } from '@/shared/hooks/useRefrescarAlVolver';
import { useIr } from '@/shared/navigation/useIr';
import { MarcoLista } from '@/shared/ui/screen/MarcoLista';

import { FilaRecibo } from '../components/lista/FilaRecibo';
import { ResumenRecibos } from '../components/lista/ResumenRecibos';
import { useRecibos } from '../queries';

/** Every receipt of the school, under their counts and their total. */
export function RecibosScreen() {
  const query = useRecibos();
  const ir = useIr();
  useRefrescarAlVolver(query.refetch);
  // An empty array is truthy, so the summary is passed with zeros too, and left out only while
  // there is no data. A tap hands on just the id; the detail fetches its own receipt.
  return (
    <MarcoLista
      query={query}
      loadingText="Cargando recibos..."
      header={query.data && <ResumenRecibos recibos={query.data} />}
      keyExtractor={(recibo) => recibo.id}
      renderRow={(recibo) => (
        <FilaRecibo
          recibo={recibo}
          onPress={() => ir({ pathname: '/(app)/recibo/[id]', params: { id: recibo.id } })}
        />
      )}
      empty={{ icon: 'file-text', title: 'No hay recibos', text: 'Los recibos aparecerán aquí' }}
    />
  );
}
