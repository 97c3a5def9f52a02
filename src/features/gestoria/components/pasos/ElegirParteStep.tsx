/*
 * Settles who plays a given role and reports it once through `onElegir` as an `EleccionParte`.
 * There are three ways there: keeping the present person calls it directly, a search row goes
 * through the `contacto` mutation, and a newly registered person goes through `persona`. `deAlta`
 * switches between the search and the registration. The search text lives in `useBuscarParte`,
 * above that switch, so it survives a cancelled registration and is also passed to it as a
 * starting point.
 */
import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { PersonaStep } from '@/features/alta';
import { capitalizeFirst, unir } from '@/shared/format/texto';
import { useTecladoAbierto } from '@/shared/hooks/useTecladoAbierto';
import { Button } from '@/shared/ui/basics/Button';
import { FilaPaso } from '@/shared/ui/basics/FilaPaso';
import { Text } from '@/shared/ui/basics/Text';
import { Buscador } from '@/shared/ui/forms/Buscador';
import { SegundoToque } from '@/shared/ui/layers/SegundoToque';
import { ALaVista } from '@/shared/ui/screen/Desplazable';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Paso } from '@/shared/ui/screen/Paso';
import { Cargando } from '@/shared/ui/states/Cargando';
import { Fallo } from '@/shared/ui/states/Fallo';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';

import { useBuscarParte } from '../../hooks/useBuscarParte';
import { useSinEntregar } from '../../hooks/useSinEntregar';
import { eleccionDeContacto, eleccionDePersona } from '../../jobs/eleccion';
import type { EleccionParte, ParteTramite, Rol } from '../../types';
import { FilaSeguir } from './FilaSeguir';

interface ElegirParteStepProps {
  rol: Rol;
  actual: ParteTramite;
  /**
   * Passed through unchanged as `tieneDni` when the present person is kept, since `actual` is not
   * asked for it here.
   */
  actualTieneDni: boolean;
  onElegir: (rol: Rol, eleccion: EleccionParte) => void;
}

/** Who a party is: the person chosen before, a contact that is searched for, or somebody new. */
export function ElegirParteStep({ rol, actual, actualTieneDni, onElegir }: ElegirParteStepProps) {
  const { texto, setTexto, q, filas, buscando, nadie, fallo, reintentar } = useBuscarParte();
  const [deAlta, setDeAlta] = useState(false);
  // Above a keyboard there is no room for both the rows and the button.
  const soloFilas = useTecladoAbierto() && filas.length > 0;
  // Turns a search row into a choice. It can succeed with null, when the contact has no person
  // behind it; `alElegir` then skips `onElegir` and the step stays open with a message.
  const contacto = useMutation({ mutationFn: eleccionDeContacto });
  const persona = useMutation({ mutationFn: eleccionDePersona });
  // A running `persona` needs no mention of its own: it starts from the registration view, and
  // `deAlta` stays true while it runs.
  useSinEntregar(texto !== '' || deAlta || contacto.isPending);
  // Given to `mutate`, it is not called once the step has been left or its mutation reset.
  const alElegir = { onSuccess: (eleccion: EleccionParte | null) => eleccion && onElegir(rol, eleccion) };

  // `personaId` gets no default, because undefined means that nobody has been chosen yet and hides
  // the row for going on. The others are filled in so that the choice is complete. That row reads
  // `actual.nombre` again, since the '' used here would keep `??` from falling back to the role's
  // name.
  const { personaId, nombre = '', dni = null, telefono = null } = actual;
  // Compared with null strictly: `data` is undefined before the first row is pressed and while a
  // lookup runs, and neither may show the message. When there is nothing to report the value is
  // false, which draws no line.
  const error = contacto.isError
    ? 'No se ha podido abrir la ficha. Inténtalo de nuevo.'
    : contacto.data === null && 'Esta ficha no tiene persona asociada. Dala de alta con su documento.';

  function darDeAlta() {
    // Clears an old error so that it is not waiting after a cancelled registration. It also lets
    // go of a lookup still running: if a row was pressed just before this button, its late answer
    // no longer reaches `onElegir`.
    contacto.reset();
    setDeAlta(true);
  }

  // The pending mutation is tested first, because `deAlta` is still true at that point and would
  // show the registration again. In the list, one pending lookup disables all rows, and comparing
  // `id_contacto` with the mutation's variables puts the spinner on the pressed one. The key on
  // `SegundoToque` mounts a new one whenever the registration opens or closes.
  return (
    <>
      {persona.isPending ? (
        <Pantalla>
          <Cargando />
        </Pantalla>
      ) : deAlta ? (
        <PersonaStep
          q={q || undefined}
          onDone={(elegida) => persona.mutate(elegida, alElegir)}
          onCancel={() => setDeAlta(false)}
        />
      ) : (
        <Paso
          title={`¿Quién es el ${rol}?`}
          action={
            soloFilas ? null : (
              <>
                <Button
                  size="lg"
                  icon="user-plus"
                  accessibilityLabel={`Dar de alta al ${rol}`}
                  accessibilityHint="NFC, foto del documento, app MiDNI o tecleando los datos"
                  onPress={darDeAlta}
                >
                  No está: darlo de alta
                </Button>
                <Text variant="caption" tone="muted" style={styles.centrado}>
                  NFC · foto del documento · MiDNI · teclear
                </Text>
              </>
            )
          }
        >
          {personaId === undefined ? null : (
            <FilaSeguir
              nombre={actual.nombre ?? capitalizeFirst(rol)}
              onPress={() => onElegir(rol, { personaId, nombre, dni, telefono, tieneDni: actualTieneDni })}
            />
          )}
          <Buscador
            placeholder="Nombre, DNI, teléfono o matrícula"
            accessibilityLabel={`Buscar ${rol}`}
            autoCapitalize="characters"
            loading={buscando}
            value={texto}
            onChangeText={setTexto}
          />
          {error ? (
            <ALaVista>
              <LineaAviso tone="danger">{error}</LineaAviso>
            </ALaVista>
          ) : null}
          <Fallo text={fallo ? 'No se pudo buscar.' : null} onRetry={reintentar} />
          {nadie ? <Text tone="muted">Nadie con «{q}». Dalo de alta abajo.</Text> : null}
          {filas.map((fila) => (
            <FilaPaso
              key={fila.id_contacto}
              label={`Elegir a ${fila.nombre_completo} como ${rol}`}
              title={fila.nombre_completo}
              detail={unir(fila.dni_nie, fila.telefono)}
              disabled={contacto.isPending}
              loading={contacto.isPending && contacto.variables.id_contacto === fila.id_contacto}
              onPress={() => contacto.mutate(fila, alElegir)}
            />
          ))}
        </Paso>
      )}
      <SegundoToque key={String(deAlta)} />
    </>
  );
}

const styles = StyleSheet.create({ centrado: { textAlign: 'center' } });
