import { type Href, useFocusEffect, useRouter } from 'expo-router';
import { useCallback } from 'react';

/** `Redirect` for a tab: that one would put a second set of tabs above those that lie below its screen. */
export function RedirigirAPestana({ href }: { href: Extract<Href, string> }) {
  const router = useRouter();
  useFocusEffect(useCallback(() => router.dismissTo(href), [router, href]));
  return null;
}
