// The church-management module's lazy-loaded parts.
import type { ComponentType } from 'react';
import { lazyLayer } from '@/app/core/lazy/lazyLayer';
import { lazyScreen } from '@/app/core/lazy/lazyScreen';
import type { ModuleScreenProps } from '@/app/navigation/containerProps';
import { loadCheckin, loadGroups, loadModuleServices, loadPublicNeeds, loadServing } from '@/hmt';
import type { Load } from '@/lib/loader';

export const ModuleServices = lazyLayer(loadModuleServices);

/** A screen waits for the services, without which it would never be signed in. Its retries include them. */
const lazyStack = (load: Load<ComponentType<ModuleScreenProps>>) =>
  lazyScreen(async () => {
    const [Stack, hasServices] = await Promise.all([load(), ModuleServices.preload()]);
    if (!hasServices) throw new Error("The module's services could not be loaded");
    return Stack;
  });

/** The screens by the type of the container that opens them. */
export const moduleStacks = {
  hmt_check_in: lazyStack(loadCheckin),
  hmt_groups: lazyStack(loadGroups),
  hmt_serving: lazyStack(loadServing),
  hmt_public_needs: lazyStack(loadPublicNeeds),
};
