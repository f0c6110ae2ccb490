// Registers the areas' slices with the module's store. Import it for its effect, before the store is needed.
import { registerAreas } from '@/hmt/core/store/defaultStore';

registerAreas({});
