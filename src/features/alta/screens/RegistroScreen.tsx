/*
 * Takes a new student through two stages: an account, then the document to send. Whoever already
 * has a session skips the first. The second draws its steps from the phase of the reading, as the
 * office's screen does, but offers no QR and ends in `enviar` instead of a contact form.
 */
import { useState } from 'react';

import { BarraCuenta } from '@/features/cuenta';
import { AlumnoDataForm } from '@/features/identity-scan';
import { LOGIN } from '@/shared/navigation/routes';
import { useNeedsSession } from '@/shared/navigation/useSessionGuard';
import { useVolver } from '@/shared/navigation/useVolver';
import { useAuthStore } from '@/shared/session/useAuthStore';
import { FilaPaso } from '@/shared/ui/basics/FilaPaso';
import { SegundoToque } from '@/shared/ui/layers/SegundoToque';
import { Cargando } from '@/shared/ui/states/Cargando';

import { PasoCan } from '../components/lectura/PasoCan';
import { PasoChip } from '../components/lectura/PasoChip';
import { PasoMetodo } from '../components/lectura/PasoMetodo';
import { PasoCuenta } from '../components/registro/PasoCuenta';
import { useEnviarRegistro } from '../hooks/registro/useEnviarRegistro';
import { useLectura } from '../hooks/useLectura';

/** A new student creates an account and sends their document to the centre. */
export function RegistroScreen() {
  const restored = useAuthStore((state) => state.restored);
  // `Registro` looks at the session once, when it mounts. Mounted before the session is restored,
  // it would ask a signed-in student to create an account.
  return restored ? <Registro /> : <Cargando />;
}

function Registro() {
  const volver = useVolver(LOGIN);
  const conSesion = useAuthStore((state) => state.user !== null);
  // The session gives just the initial value; after that, `onCreada` is what moves on to the
  // document.
  const [conCuenta, setConCuenta] = useState(conSesion);
  return (
    <>
      <BarraCuenta />
      {conCuenta ? <Documento /> : <PasoCuenta onCreada={() => setConCuenta(true)} onYaTengo={volver} />}
    </>
  );
}

function Documento() {
  useNeedsSession();
  const lectura = useLectura({ camaraConserva: true });
  const { enviar, enviando } = useEnviarRegistro(lectura);
  const { fase, chip } = lectura;

  // Placed after the hooks, which must run on every render. It replaces the form while sending, so
  // the button cannot be pressed twice, and `isSaving` can stay false. `lectura` lives in this
  // component, so the data is still there if the form comes back.
  if (enviando) return <Cargando text="Enviando tu solicitud…" />;
  return (
    <>
      {fase === 'datos' ? (
        <AlumnoDataForm
          data={lectura.data}
          docMode={lectura.docMode}
          ctaLabel="Confirmar y enviar"
          isSaving={false}
          onChangeData={lectura.editar}
          onSave={enviar}
          onCancel={() => lectura.ir('metodo')}
        />
      ) : fase === 'can' ? (
        <PasoCan
          chip={chip}
          titulo="Escanea tu DNIe"
          texto="Introduce los 6 dígitos del CAN situados en la parte inferior derecha del reverso del DNI."
          aceptar="Aceptar"
          salida="Atrás"
        />
      ) : fase === 'scanning' ? (
        <PasoChip chip={chip} cancelable texto="Acerca el chip del DNI a la parte trasera del móvil." />
      ) : (
        <PasoMetodo lectura={lectura} numero={2} titulo="Escanea tu DNI para rellenar tus datos">
          <FilaPaso icon="camera" title="Sin NFC (foto del documento)" onPress={lectura.porFoto} />
        </PasoMetodo>
      )}
      <SegundoToque key={fase} />
    </>
  );
}
