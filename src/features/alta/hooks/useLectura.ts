import { useRef, useState } from 'react';

import {
  type CarasDocumento,
  type DocumentoLeido,
  escanearDocumento,
  extractDocumentoFoto,
  type ResultadoEscaneo,
  useNfcScan,
  useTemporales,
} from '@/features/identity-scan';
import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { deleteTemporary } from '@/shared/native-safe/files/deleteTemporary';

import { DOCUMENTO_VACIO, rellenarVacios } from '../rules/documento';
import { camposDeFoto, hayCaras, type Lectura, mismoNumero } from '../rules/lectura';
import { deducirCodigoPostal } from '../services/codigoPostal';

/** "camara" lies over "metodo", on a phone without a document scanner. */
type Fase = 'metodo' | 'camara' | 'can' | 'scanning' | 'qr' | 'datos';

interface Estado extends Lectura {
  fase: Fase;
  docMode: boolean;
}

const INICIO: Estado = { fase: 'metodo', data: DOCUMENTO_VACIO, origen: 'manual', caras: {}, docMode: false };

export type CaminoLectura = ReturnType<typeof useLectura>;

/**
 * The road from a chip, a QR or a photo to the person's form. Nobody reads the camera's photos: with
 * `camaraConserva` they leave the form as it was, in place of an empty one.
 */
export function useLectura({ camaraConserva = false } = {}) {
  const [estado, setEstado] = useState(INICIO);
  const [can, setCan] = useState('');
  const nfc = useNfcScan();
  const temporales = useTemporales();
  const estaDelante = useEstaDelante();
  /** Counts the records: what was asked for one fills no other. */
  const registro = useRef(0);
  const escaneando = useRef(false);
  const cambiar = (cambios: Partial<Estado>) => setEstado((antes) => ({ ...antes, ...cambios }));

  /** Opens the form on a new record, and gives the way to fill what stays empty in it. */
  function abrir(cambios: Partial<Estado>) {
    registro.current += 1;
    const este = registro.current;
    cambiar({ fase: 'datos', data: DOCUMENTO_VACIO, ...cambios });
    return (tardios: Partial<DocumentoLeido>) => {
      if (registro.current === este)
        setEstado((antes) => ({ ...antes, data: rellenarVacios(antes.data, tardios) }));
    };
  }

  function soltarCaras() {
    deleteTemporary(estado.caras.anverso, estado.caras.reverso);
    cambiar({ caras: {} });
  }

  function leido({ success, data, origen }: ResultadoEscaneo) {
    if (!success || !data) return;
    if (data.fotoUri) temporales.guardar(data.fotoUri);
    if (!mismoNumero(estado.data, data)) soltarCaras();
    void deducirCodigoPostal(data).then(abrir({ data, origen, docMode: false }));
  }

  async function porFoto() {
    if (escaneando.current) return;
    escaneando.current = true;
    soltarCaras();
    const caras = await escanearDocumento();
    escaneando.current = false;
    if (!caras) return estaDelante() ? cambiar({ fase: 'camara' }) : undefined;
    if (!temporales.guardar(...Object.values(caras))) return;
    const rellenar = abrir({ caras, docMode: hayCaras(caras), origen: caras.anverso ? 'ocr' : 'manual' });
    const lectura = caras.anverso && (await extractDocumentoFoto(caras.anverso).catch(() => null));
    if (!lectura) return;
    rellenar(camposDeFoto(lectura));
    rellenar(await deducirCodigoPostal(lectura));
  }

  function deLaCamara(caras: CarasDocumento) {
    temporales.guardar(...Object.values(caras));
    const cambios = { fase: 'datos', origen: 'manual', caras, docMode: hayCaras(caras) } as const;
    if (camaraConserva) cambiar(cambios);
    else abrir(cambios);
  }

  return {
    ...estado,
    temporales,
    ir: (fase: Fase) => cambiar({ fase }),
    editar: (data: DocumentoLeido) => cambiar({ data }),
    leido,
    porFoto: () => void porFoto(),
    deLaCamara,
    chip: {
      nfc,
      can,
      setCan,
      dejarCan() {
        setCan('');
        cambiar({ fase: 'metodo' });
      },
      leer() {
        cambiar({ fase: 'scanning' });
        void nfc.startScan(can).then(leido);
      },
      reintentar() {
        nfc.reset();
        cambiar({ fase: 'can' });
      },
      cancelar() {
        void nfc.cancelScan();
        cambiar({ fase: 'metodo' });
      },
    },
  };
}
