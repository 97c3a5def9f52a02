/*
 * Collects an email and a password for signing in or for creating an account. The texts live here
 * until the button or the keyboard's last key hands them to onEntrar as typed. Validation,
 * requests and error messages belong to the parent.
 */
import { useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { Campo } from '@/shared/ui/forms/Campo';
import { space } from '@/shared/ui/theme/tokens';

/**
 * cuentaNueva changes only texts and autofill hints, so that password managers offer a new
 * password rather than a saved one.
 */
interface FormularioAccesoProps {
  /** It creates the account, in place of signing in to it. */
  cuentaNueva?: boolean;
  /**
   * Locks both fields and the button, whichever way of signing in is under way.
   */
  busy: boolean;
  /**
   * Reaches only the button, so the form can be locked by another sign-in without showing its own
   * as loading.
   */
  loading: boolean;
  /**
   * The result is discarded, so an async handler has to deal with its own failures.
   */
  onEntrar: (email: string, password: string) => unknown;
}

export function FormularioAcceso({ cuentaNueva, busy, loading, onEntrar }: FormularioAccesoProps) {
  const [email, setEmail] = useState('');
  const [password, setPassword] = useState('');
  // Lets the email field's "next" key move the focus here; its submitBehavior keeps the keyboard
  // open meanwhile.
  const passwordField = useRef<TextInput>(null);
  const entrar = () => void onEntrar(email, password);
  return (
    <View style={styles.form}>
      <Campo
        label="Email"
        value={email}
        onChangeText={setEmail}
        placeholder="nombre@ejemplo.com"
        inputMode="email"
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="email"
        textContentType="username"
        editable={!busy}
        submitBehavior="submit"
        returnKeyType="next"
        onSubmitEditing={() => passwordField.current?.focus()}
      />
      <Campo
        ref={passwordField}
        label="Contraseña"
        value={password}
        onChangeText={setPassword}
        placeholder={cuentaNueva ? 'Mínimo 8 caracteres' : '••••••••'}
        secureTextEntry
        autoCapitalize="none"
        autoComplete={cuentaNueva ? 'new-password' : 'current-password'}
        textContentType={cuentaNueva ? 'newPassword' : 'password'}
        editable={!busy}
        returnKeyType="go"
        onSubmitEditing={entrar}
      />
      <Button size="lg" fullWidth loading={loading} disabled={busy} onPress={entrar} style={styles.button}>
        {cuentaNueva ? 'Crear cuenta' : 'Iniciar sesión'}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: space.l },
  button: { marginTop: space.s },
});
