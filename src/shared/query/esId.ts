/** Whether a record can be asked for by it: a route's parameter may be missing, or read as NaN. */
export const esId = (id: number | undefined): id is number => Number.isFinite(id) && id! > 0;
