import { FlashcardsScreen } from '@/features/aula-flashcards/screens/FlashcardsScreen';

export default FlashcardsScreen;
