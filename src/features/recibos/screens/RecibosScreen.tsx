import { useRefrescarAlVolver } from '@/shared/hooks/useRefrescarAlVolver';
import { useIr } from '@/shared/navigation/useIr';
import { Lista } from '@/shared/ui/screen/Lista';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { useRecarga } from '@/shared/ui/screen/useRecarga';
import { Carga } from '@/shared/ui/states/Carga';
import { Vacio } from '@/shared/ui/states/Vacio';
import { slate, space } from '@/shared/ui/theme/tokens';

import { FilaRecibo } from '../components/lista/FilaRecibo';
import { ResumenRecibos } from '../components/lista/ResumenRecibos';
import { useRecibos } from '../queries';

/** Every receipt of the school, under their counts and their total. */
export function RecibosScreen() {
  const query = useRecibos();
  const { pulled, onRefresh } = useRecarga(query);
  const ir = useIr();
  useRefrescarAlVolver(query.refetch);
  return (
    <Pantalla scroll={false} background={slate[100]}>
      <Carga query={query} loadingText="Cargando recibos...">
        {(recibos) => (
          <Lista
            data={recibos}
            keyExtractor={(recibo) => recibo.id}
            gap={space.m}
            ListHeaderComponent={<ResumenRecibos recibos={recibos} />}
            renderItem={({ item }) => (
              <FilaRecibo
                recibo={item}
                onPress={() => ir({ pathname: '/(app)/recibo/[id]', params: { id: item.id } })}
              />
            )}
            empty={<Vacio icon="file-text" title="No hay recibos" text="Los recibos aparecerán aquí" />}
            refreshing={pulled}
            onRefresh={onRefresh}
          />
        )}
      </Carga>
    </Pantalla>
  );
}
