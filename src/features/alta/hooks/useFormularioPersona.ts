/*
 * Drives the person's form through a reducer: a chip or QR reading, a photo or typing opens it,
 * and slower answers fill it in afterwards. Each opening takes a new form number, and a late
 * answer is dropped once that number has moved on. Meanwhile an effect looks up the document
 * number when the form pauses. Page photos and portraits are held as two separate sets of
 * temporary files, so the pages can be deleted without the portraits.
 */
import { useEffect, useReducer, useRef } from 'react';
import { shallow } from 'zustand/shallow';

import { PERSONA_SIN_GUARDAR, sinVacios, tipoDocumento } from '@/features/contactos';
import {
  type DocumentoLeido,
  escanearDocumento,
  extractDocumentoFoto,
  type ResultadoEscaneo,
  useTemporales,
} from '@/features/identity-scan';
import { useAvisoAlSalir } from '@/shared/navigation/useAvisoAlSalir';

import { documentoCompleto, inicialDesdeBusqueda, numeroDe } from '../rules/documento';
import { type AccionPersona, pasoInicial, type PasoPersona, pasoPersona } from '../rules/pasoPersona';
import { deducirCodigoPostal } from '../services/codigoPostal';
import { comprobarDocumento } from '../services/personas';

const PAUSA_MS = 400;

/** Asks whether the person is known, once the form has rested on a complete number. */
function useComprobacion({ fase, data, comprobado }: PasoPersona, dispatch: (accion: AccionPersona) => void) {
  const numero = numeroDe(data);
  const { tipo } = data;
  useEffect(() => {
    if (fase !== 'datos' || numero === comprobado || !documentoCompleto(numero, tipo)) return;
    const timer = setTimeout(async () => {
      dispatch({ tipo: 'comprobar', numero });
      // A failed lookup becomes null and then an empty list, the same as for a person nobody
      // knows, so no error is shown.
      const respuesta = await comprobarDocumento(numero, tipoDocumento(numero, tipo)).catch(() => null);
      dispatch({ tipo: 'comprobado', numero, fichas: respuesta?.fichas_en_alcance ?? [] });
    }, PAUSA_MS);
    // Each change cancels the waiting timer: complete numbers at 0, 200 and 350 ms lead to one
    // lookup, at about 750 ms. A request already sent is not cancelled, which is why its answer
    // carries numero.
    return () => clearTimeout(timer);
  }, [fase, numero, tipo, comprobado, dispatch]);
}

/** The ways into the person's form, and all that fills it by itself. Nobody leaves it unasked once it holds something new. */
export function useFormularioPersona(q: string | undefined) {
  const inicial = inicialDesdeBusqueda(q);
  const [paso, dispatch] = useReducer(pasoPersona, inicial.telefono, pasoInicial);
  const paginas = useTemporales();
  const retratos = useTemporales();
  /** Counts the forms opened: what was asked for one fills no other. */
  const formulario = useRef(0);
  const escaneando = useRef(false);
  useComprobacion(paso, dispatch);
  // Measured against what the search filled in, so a form holding just that counts as having
  // nothing to lose.
  const conDatos =
    paso.fotos !== null ||
    Boolean(paso.escrito.email) ||
    paso.escrito.telefono !== inicial.telefono ||
    !shallow(sinVacios(paso.data), sinVacios(inicial.data));
  useAvisoAlSalir(() => paso.fase === 'datos' && conDatos, PERSONA_SIN_GUARDAR);

  // Returns a fill function bound to this form: opened as number 3, it dispatches while the
  // counter is 3 and does nothing once another opening makes it 4. Calling it and dropping the
  // result, as teclear and cancelar do, serves to shut out earlier answers.
  function nuevoFormulario() {
    formulario.current += 1;
    const este = formulario.current;
    return (data: Partial<DocumentoLeido>) => {
      if (formulario.current === este) dispatch({ tipo: 'rellenar', data });
    };
  }

  function leido(origen: 'nfc' | 'qr', { success, data }: ResultadoEscaneo) {
    if (!success || !data) return dispatch({ tipo: 'fase', fase: 'metodo' });
    if (data.fotoUri) retratos.guardar(data.fotoUri);
    dispatch({ tipo: 'abrir', data, origen });
    void deducirCodigoPostal(data).then(nuevoFormulario());
  }

  function teclear() {
    nuevoFormulario();
    dispatch({ tipo: 'abrir', data: inicial.data, origen: 'manual' });
  }

  async function porFoto() {
    if (escaneando.current) return;
    escaneando.current = true;
    const caras = (await escanearDocumento()) ?? {};
    escaneando.current = false;
    paginas.borrar();
    if (!paginas.guardar(...Object.values(caras))) return;
    const rellenar = nuevoFormulario();
    dispatch({ tipo: 'fotografiado', caras });
    const lectura = caras.anverso && (await extractDocumentoFoto(caras.anverso).catch(() => null));
    if (!lectura) return;
    // Filled twice, so the fields read from the photo appear without waiting for the postcode. If
    // the form is cancelled in between, the second filling is dropped.
    rellenar(lectura);
    rellenar(await deducirCodigoPostal(lectura));
  }

  function cancelar() {
    nuevoFormulario();
    // Runs the reducer ahead without dispatching, because paso keeps its old value until the next
    // render. The pages are deleted only if the step that cancelling leads to holds no photos;
    // otherwise they are still in use.
    if (!pasoPersona(paso, { tipo: 'cancelar' }).fotos) paginas.borrar();
    dispatch({ tipo: 'cancelar' });
  }

  return { paso, dispatch, paginas, leido, teclear, porFoto, cancelar };
}
