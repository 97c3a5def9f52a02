/*
 * Lists the instructor's offers under the ceiling banner and lets each be paused or activated. A
 * toggle runs through `useUnaALaVez`, which keeps the id of the offer being changed so that its
 * card can show it. The status supplies the banner and the names on the cards, but the list does
 * not wait for it.
 */
import { StyleSheet } from 'react-native';

import { useIr } from '@/shared/navigation/useIr';
import { BotonFlotante } from '@/shared/ui/basics/BotonFlotante';
import { Button } from '@/shared/ui/basics/Button';
import { showToast } from '@/shared/ui/feedback/showToast';
import { useRecarga } from '@/shared/ui/screen/useRecarga';
import { Vacio } from '@/shared/ui/states/Vacio';
import { space } from '@/shared/ui/theme/tokens';

import { ListaBolsa } from '../components/ListaBolsa';
import { OfertaCard } from '../components/ofertas/OfertaCard';
import { TechoBanner } from '../components/ofertas/TechoBanner';
import { avisarFallo } from '../hooks/avisarFallo';
import { useUnaALaVez } from '../hooks/useUnaALaVez';
import { useBolsaEstado, useEditarOferta, useOfertas } from '../queries';
import { nombresOferta } from '../rules/ofertas';
import type { IdBolsa } from '../services/campos';

const NUEVA_OFERTA_ROUTE = '/(app)/(profesor)/bolsa/nueva-oferta';

export function OfertasScreen() {
  const ir = useIr();
  const estado = useBolsaEstado();
  const ofertas = useOfertas();
  // Both queries are refreshed together, as the cards and the banner draw on both.
  const recarga = useRecarga(ofertas, estado);
  const editar = useEditarOferta();
  // One id for the whole list, compared with each offer's own to find the card that is changing.
  const [cambiando, ejecutar] = useUnaALaVez<IdBolsa>();

  // Shared by the button of the empty list and the floating one.
  const nuevaOferta = () => ir(NUEVA_OFERTA_ROUTE);

  // `activa` is the state wanted, not the present one. The promise is returned so that `ejecutar`
  // can follow it to its end, and the notice of success waits for the server's answer. A failure
  // is caught here and told to the instructor.
  const cambiar = (id: IdBolsa, activa: boolean) =>
    ejecutar(id, () =>
      editar
        .mutateAsync({ id, patch: { estado: activa ? 'activa' : 'pausada' } })
        .then(() => showToast(activa ? 'Oferta activada' : 'Oferta pausada', 'success'))
        .catch(avisarFallo('No se pudo cambiar la oferta')),
    );

  // The floating button appears only when there is at least one offer, because the empty list
  // already has its own. Until the status arrives, `nombresOferta` falls back on the names in the
  // offer, on ids or on a generic school name.
  return (
    <>
      <ListaBolsa
        consulta={ofertas}
        recarga={recarga}
        idDe={(oferta) => oferta.id}
        cabecera={estado.data ? <TechoBanner estado={estado.data} /> : null}
        error="No se han podido cargar tus ofertas."
        vacio={
          <Vacio
            icon="briefcase"
            title="Todavía no tienes ofertas."
            text="Publica una y los alumnos de la lista de espera podrán elegirte para empezar antes."
          >
            <Button icon="plus" onPress={nuevaOferta}>
              Publicar mi primera oferta
            </Button>
          </Vacio>
        }
        bajoBoton
      >
        {(oferta) => (
          <OfertaCard
            oferta={oferta}
            {...nombresOferta(oferta, estado.data)}
            cambiando={cambiando === oferta.id}
            onToggle={(activa) => cambiar(oferta.id, activa)}
          />
        )}
      </ListaBolsa>
      {ofertas.data?.length ? (
        <BotonFlotante label="Nueva oferta" onPress={nuevaOferta} style={styles.nueva} />
      ) : null}
    </>
  );
}

/**
 * Taken out of the layout, so the button floats over the list's lower right corner instead of
 * pushing it up.
 */
const styles = StyleSheet.create({
  nueva: { position: 'absolute', right: space.l, bottom: space.l },
});
