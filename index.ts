import { handleBackgroundEvents } from '@/navigation/background';
import { claimJournal } from '@/navigation/claimJournal';
import { Root } from '@/navigation/Root';
import { preloadSharedCode } from '@/platform/lazyCode';
import { registerRootComponent } from '@/platform/rootComponent';
import { splashScreen } from '@/platform/splashScreen';

splashScreen.keep();
void claimJournal();
handleBackgroundEvents();
preloadSharedCode();
registerRootComponent(Root);
