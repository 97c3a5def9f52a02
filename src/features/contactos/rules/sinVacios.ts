/** Without the fields that say nothing: in an update they would wipe what the platform holds. */
export const sinVacios = <Campos extends object>(campos: Campos) =>
  Object.fromEntries(
    Object.entries(campos).filter(([, valor]) => String(valor ?? '').trim() !== ''),
  ) as Partial<Campos>;
