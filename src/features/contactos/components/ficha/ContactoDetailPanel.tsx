/*
 * Turns the id of a link into a contact's sheet fed by three separate queries: the contact, its
 * attachments and its services. The contact decides whether the sheet shows at all, through Carga;
 * the other two may fail alone, each leaving a retry row in its place while the rest stays usable.
 */
import type { UseQueryResult } from '@tanstack/react-query';

import { idDeEnlace } from '@/shared/navigation/idDeEnlace';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Carga } from '@/shared/ui/states/Carga';
import { Mensaje } from '@/shared/ui/states/Mensaje';
import { SinCargar } from '@/shared/ui/states/SinCargar';

import { useContacto, useContactoAdjuntos, useServiciosContacto } from '../../queriesFicha';
import { CabeceraFicha } from './CabeceraFicha';
import { DatosFicha } from './DatosFicha';
import { DocumentosFicha } from './DocumentosFicha';
import { EscanearFicha } from './EscanearFicha';

/**
 * Takes the raw id as well as the parsed one, since the message must also name a link that gave no
 * usable number.
 */
const noCargado = (id: string | number) =>
  ({ icon: 'alert-circle', title: `No se pudo cargar el contacto #${id}` }) as const;

/** A contact's sheet. Another id gives a new one: a scan begun for one person never ends in the next. */
export function ContactoDetailPanel({ id }: { id: string }) {
  const contactoId = idDeEnlace(id);
  return (
    <Pantalla key={id}>{contactoId ? <Ficha id={contactoId} /> : <Mensaje {...noCargado(id)} />}</Pantalla>
  );
}

function Ficha({ id }: { id: number }) {
  const contacto = useContacto(id);
  const adjuntos = useContactoAdjuntos(id);
  const servicios = useServiciosContacto(id);

  // One retry serves all three queries but repeats only the failed ones, so pressing it under the
  // services also recovers the attachments and leaves loaded data alone.
  function refetch() {
    for (const consulta of [contacto, adjuntos, servicios]) if (consulta.isError) void consulta.refetch();
  }

  // A query that fails while it still holds earlier data shows that data and no error row. The row
  // appears only when there is nothing to show.
  const siFalta = ({ isError, data, isFetching }: UseQueryResult, texto: string) =>
    isError && !data ? (
      <SinCargar icon="alert-triangle" onRetry={refetch} loading={isFetching}>
        {texto}
      </SinCargar>
    ) : null;

  // The shared refetch replaces the contact's own, so a retry from the full error state covers the
  // other queries too. While services or attachments are undefined, the children get empty lists.
  return (
    <Carga query={{ ...contacto, refetch }} loadingText="Cargando contacto..." error={noCargado(id)}>
      {(ficha) => (
        <>
          <CabeceraFicha id={id} ficha={ficha} servicios={servicios.data?.servicios ?? []} />
          {siFalta(servicios, 'No se pudieron cargar los servicios.')}
          <DatosFicha ficha={ficha} />
          <EscanearFicha id={id} ficha={ficha} />
          {siFalta(adjuntos, 'No se pudieron cargar los documentos.')}
          <DocumentosFicha id={id} adjuntos={adjuntos.data?.adjuntos ?? []} />
        </>
      )}
    </Carga>
  );
}
