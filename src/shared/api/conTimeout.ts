/** The wait's own result, or "timeout" when it takes longer. The wait itself goes on. */
export function conTimeout<T>(wait: Promise<T>, ms: number): Promise<T | 'timeout'> {
  let timer: ReturnType<typeof setTimeout>;
  const late = new Promise<'timeout'>((resolve) => {
    timer = setTimeout(() => resolve('timeout'), ms);
  });
  return Promise.race([wait, late]).finally(() => clearTimeout(timer));
}
