import { useEffect, useState } from 'react';

import { isModelReady, loadModel } from '../jobs/caras/modelo';
import { verifyStudent } from '../jobs/caras/verifyStudent';

/** Gets the network ready while the screen opens. A check that comes earlier waits for it, or tries a failed load again. */
export function useFaceVerification() {
  const [isReady, setIsReady] = useState(isModelReady);
  const [error, setError] = useState<string | null>(null);

  useEffect(() => {
    loadModel().then(
      () => setIsReady(true),
      (fallo: Error) => setError(fallo.message),
    );
  }, []);

  return { isReady, isLoading: !isReady && error === null, error, verifyStudent };
}
