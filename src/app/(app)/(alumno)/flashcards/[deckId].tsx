import { useLocalSearchParams } from 'expo-router';

import { FlashcardsSessionScreen } from '@/features/aula/flashcards/screens/FlashcardsSessionScreen';

export default function Repaso() {
  const { deckId, tema } = useLocalSearchParams<{ deckId?: string; tema?: string }>();
  return <FlashcardsSessionScreen deckId={deckId} tema={tema} />;
}
