/*
 * Holds the editable fields of a vehicle and merges into them what the platform reads from the
 * captured pages. The reading and the typing share `campos`, and both update it from its latest
 * value, so an answer that comes late is merged into what has been typed meanwhile.
 */
import { useEffect, useState } from 'react';

import { avisoDeLectura, camposDe, type CamposVehiculo, rellenar } from '../rules/campos';
import { leerVehiculo } from '../services/tramites';
import type { DatosVehiculo, PaginaCapturada } from '../types';
import { useSinEntregar } from './useSinEntregar';

const MAX_PAGINAS = 4;

/** The vehicle's fields. While the draft lacks plate, make or VIN, its papers are read once to fill them. */
export function useCamposVehiculo(inicial: DatosVehiculo, paginas: PaginaCapturada[]) {
  const [campos, setCampos] = useState(() => camposDe(inicial));
  const [tecleado, setTecleado] = useState(false);
  useSinEntregar(tecleado);
  // Without a setter this list stays as it was at mount, so pages that arrive later start no
  // second reading. Of six pages, the first four are sent.
  const [porLeer] = useState(() =>
    inicial.marca && inicial.bastidor && inicial.matricula ? [] : paginas.slice(0, MAX_PAGINAS),
  );
  const [lectura, setLectura] = useState({ leyendo: porLeer.length > 0, aviso: null as string | null });

  useEffect(() => {
    if (porLeer.length === 0) return;
    leerVehiculo(porLeer).then(
      (leido) => {
        if (leido.es_documento) setCampos((ahora) => rellenar(ahora, leido));
        setLectura({ leyendo: false, aviso: avisoDeLectura(leido) });
      },
      () =>
        setLectura({
          leyendo: false,
          aviso: 'No se ha podido leer el permiso de circulación: rellénalo a mano.',
        }),
    );
  }, [porLeer]);

  return {
    campos,
    ...lectura,
    escribir(campo: keyof CamposVehiculo, texto: string) {
      setTecleado(true);
      setCampos((ahora) => ({ ...ahora, [campo]: texto }));
    },
  };
}
