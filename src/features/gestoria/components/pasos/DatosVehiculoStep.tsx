/*
 * Collects the vehicle's details and the price as text fields, which may be filled from the
 * captured pages. `useCamposVehiculo` holds the texts and reports the reading; each edit goes back
 * to it through `escribir`. Mileage and price are checked on each render, and Continue stays
 * disabled while either is invalid. Only on that press are the texts turned into `DatosVehiculo`
 * and handed on.
 */
import { useTecladoAbierto } from '@/shared/hooks/useTecladoAbierto';
import { Button } from '@/shared/ui/basics/Button';
import { Campo } from '@/shared/ui/forms/Campo';
import { ALaVista } from '@/shared/ui/screen/Desplazable';
import { Paso } from '@/shared/ui/screen/Paso';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';

import { useCamposVehiculo } from '../../hooks/useCamposVehiculo';
import { kilometrosValidos, precioValido, vehiculoDe } from '../../rules/campos';
import type { DatosVehiculo, PaginaCapturada } from '../../types';

/**
 * `campo` is the key under which a text is read from `campos` and written with `escribir`; the
 * other properties are spread onto `Campo` as they are. A VIN has 17 characters, hence that limit.
 */
const TEXTOS = [
  {
    campo: 'matricula',
    label: 'Matrícula',
    accessibilityLabel: 'Matrícula del vehículo',
    placeholder: '0000 XXX',
    maxLength: 12,
  },
  { campo: 'marca', label: 'Marca y modelo', placeholder: 'SEAT LEÓN', maxLength: 60 },
  {
    campo: 'bastidor',
    label: 'Nº de bastidor (VIN)',
    accessibilityLabel: 'Número de bastidor',
    placeholder: 'VSSZZZ5FZHR000000',
    maxLength: 17,
  },
] as const;

interface DatosVehiculoStepProps {
  inicial: DatosVehiculo;
  /** Those of the registration certificate first. */
  paginasVehiculo: PaginaCapturada[];
  /**
   * Gets the result of `vehiculoDe`, not the raw texts, and just when mileage and price have
   * passed their checks.
   */
  onGuardar: (datos: DatosVehiculo) => void;
  onSaltar: () => void;
}

export function DatosVehiculoStep({ inicial, paginasVehiculo, onGuardar, onSaltar }: DatosVehiculoStepProps) {
  const { campos, leyendo, aviso, escribir } = useCamposVehiculo(inicial, paginasVehiculo);
  const kilometrosBien = kilometrosValidos(campos.kilometros);
  const precioBien = precioValido(campos.precio);
  // One line serves both messages: while the pages are being read, the progress text takes the
  // place of `aviso`. With neither, no line is drawn.
  const linea = leyendo ? 'Leyendo el permiso de circulación…' : aviso;
  // Removes the skip exit while the keyboard is up.
  const escribiendo = useTecladoAbierto();

  // The text fields are put in capitals in code as well, because `autoCapitalize` merely guides
  // the on-screen keyboard and does not change pasted text. The price's limit of 10 characters
  // includes the separator and decimals: 3500000,50 just fits. `ALaVista` is mounted when the
  // price turns invalid and removed once it is valid again, so each new error brings a new one.
  return (
    <Paso
      icon="truck"
      title="Datos del vehículo y precio"
      text="Salen impresos en el contrato de compraventa. Deja en blanco lo que no tengas a mano."
      action={
        <Button
          size="lg"
          icon="check"
          disabled={!kilometrosBien || !precioBien}
          onPress={() => onGuardar(vehiculoDe(campos))}
        >
          Continuar
        </Button>
      }
      // Right above the keys, a slip of the thumb would drop what was typed.
      exit={escribiendo ? undefined : { text: 'Saltar', onPress: onSaltar }}
    >
      {linea ? (
        <LineaAviso icon="file-text" loading={leyendo}>
          {linea}
        </LineaAviso>
      ) : null}
      {TEXTOS.map(({ campo, ...props }) => (
        <Campo
          key={campo}
          {...props}
          autoCapitalize="characters"
          autoCorrect={false}
          value={campos[campo]}
          onChangeText={(texto) => escribir(campo, texto.toUpperCase())}
        />
      ))}
      <Campo
        label="Kilómetros"
        placeholder="120000"
        keyboardType="number-pad"
        maxLength={9}
        error={kilometrosBien ? null : 'Solo dígitos (kilómetros enteros).'}
        value={campos.kilometros}
        onChangeText={(texto) => escribir('kilometros', texto)}
      />
      <Campo
        label="Importe de la compraventa (€)"
        accessibilityLabel="Importe de la compraventa en euros"
        placeholder="3500 o 3500,50"
        keyboardType="decimal-pad"
        maxLength={10}
        error={precioBien ? null : 'Importe no válido: número con hasta 2 decimales.'}
        value={campos.precio}
        onChangeText={(texto) => escribir('precio', texto)}
      />
      {/* The last field's error line would come up behind the buttons. */}
      {precioBien ? null : <ALaVista>{null}</ALaVista>}
    </Paso>
  );
}
