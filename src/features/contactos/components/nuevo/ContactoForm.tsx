/*
 * Collects the data of a new contact and lets it through once the name is valid. The values live
 * with the caller: each field sends its change up through onChange and is drawn from what comes
 * back. The form itself remembers just whether a submit has been tried. Both ways to save, the
 * footer button and the duplicate warning, pass through enviar.
 */
import { useRef, useState } from 'react';
import { Keyboard, type ScrollView } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { Campo } from '@/shared/ui/forms/Campo';
import { Etiqueta } from '@/shared/ui/forms/Etiqueta';
import { Pastillas } from '@/shared/ui/forms/Pastillas';
import { Quieto } from '@/shared/ui/forms/Quieto';
import { ALaVista } from '@/shared/ui/screen/Desplazable';
import { Pantalla } from '@/shared/ui/screen/Pantalla';

import { errorDeNombre, type Servicio } from '../../rules/formulario';
import type { RespuestaDuplicado } from '../../services/contactos';
import { CampoDocumento, type CampoDocumentoProps } from './CampoDocumento';
import { DuplicateAlert } from './DuplicateAlert';

/**
 * Pairs of vertical and label. Pressing the chosen one again clears the vertical to undefined.
 */
const FORMACIONES = [
  ['puntos', 'Puntos (PxP)'],
  ['cap', 'CAP'],
] as const;

interface ContactoFormProps extends CampoDocumentoProps {
  /**
   * Only 'formacion' shows the choice of training; for the others the form leaves vertical alone.
   */
  servicio: Servicio;
  /**
   * While set, the warning stands below the document field, inside ALaVista.
   */
  duplicado: RespuestaDuplicado | null;
  /** Only with a valid name. `force`: in spite of the duplicate. */
  onSubmit: (force: boolean) => void;
  onViewExisting: (id: number) => void;
}

export function ContactoForm({
  servicio,
  duplicado,
  onSubmit,
  onViewExisting,
  ...documento
}: ContactoFormProps) {
  // The rest props are also handed whole to CampoDocumento, so a prop added to its interface
  // reaches it without a change here.
  const { values, isSubmitting, onChange } = documento;
  const scroll = useRef<ScrollView>(null);
  // Keeps the name error hidden until the first try, so that an untouched form does not start with
  // a complaint. From then on the error follows the typing.
  const [intentado, setIntentado] = useState(false);
  // Worked out on each render, so enviar and the name field judge the same value.
  const error = errorDeNombre(values.nombre_completo);

  // The footer passes false and the duplicate warning true. Forcing skips no check here: a name
  // emptied after the warning still stops the submit.
  function enviar(force: boolean) {
    setIntentado(true);
    // The name is the first field and may be scrolled out of sight when the footer button is
    // pressed, so its error is brought into view.
    if (error) return scroll.current?.scrollTo({ y: 0 });
    // Comes after the check, so a refused submit leaves the keyboard up for correcting the name.
    Keyboard.dismiss();
    onSubmit(force);
  }

  return (
    <Pantalla
      scrollRef={scroll}
      footer={
        <Button size="lg" fullWidth loading={isSubmitting && 'icon'} onPress={() => enviar(false)}>
          {isSubmitting ? 'Guardando...' : 'Guardar contacto'}
        </Button>
      }
    >
      <Quieto value={isSubmitting}>
        <Campo
          label="Nombre completo *"
          placeholder="Nombre y apellidos"
          autoCapitalize="characters"
          autoCorrect={false}
          error={intentado ? error : null}
          value={values.nombre_completo}
          onChangeText={(nombre_completo) => onChange({ nombre_completo })}
        />
        <CampoDocumento {...documento} />
        {duplicado ? (
          <ALaVista>
            <DuplicateAlert
              existing={duplicado.existing}
              message={duplicado.message}
              onViewExisting={onViewExisting}
              onForceCreate={() => enviar(true)}
            />
          </ALaVista>
        ) : null}
        <Campo
          label="Telefono"
          placeholder="666 123 456"
          keyboardType="phone-pad"
          value={values.telefono}
          onChangeText={(telefono) => onChange({ telefono })}
        />
        <Campo
          label="Email"
          placeholder="nombre@ejemplo.com"
          keyboardType="email-address"
          autoCapitalize="none"
          autoCorrect={false}
          value={values.email}
          onChangeText={(email) => onChange({ email })}
        />
        {servicio === 'formacion' ? (
          <Etiqueta label="Tipo de formación" silent>
            <Pastillas
              label="Tipo de formación"
              options={FORMACIONES}
              value={values.vertical}
              onChange={(tipo) => onChange({ vertical: tipo === values.vertical ? undefined : tipo })}
            />
          </Etiqueta>
        ) : null}
        <Campo
          label="Notas"
          placeholder="Notas adicionales (opcional)"
          multiline
          numberOfLines={3}
          maxLength={500}
          value={values.notas}
          onChangeText={(notas) => onChange({ notas })}
        />
      </Quieto>
    </Pantalla>
  );
}
