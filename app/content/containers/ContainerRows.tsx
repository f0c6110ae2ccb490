// A container's rows. Search results are a second list on top, so the first keeps its scroll position.
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/app/core/store/hooks';
import { Covered } from '@/app/design/basics/Covered';
import { ListEmptyState } from '@/app/lists/ListStates';
import { LoadedList } from '@/app/lists/LoadedList';
import { getImageUrl, shouldShowTopImage } from '@/app/lists/pictures';
import type { LoadedRows } from '@/app/lists/rowsLoader';
import type { PressedRow } from '@/app/lists/TemplateListFrame';
import { UuidListView } from '@/app/lists/TemplateListView';
import type { ContainerProps } from '@/app/navigation/containerProps';
import type { ShownContainer } from '@/app/navigation/tabs';
import { getActiveTenantPlaceholderImageUrl } from '@/app/tenant/tenant';
import type { useReadingPlace } from './useReadingPlace';
import type { SearchProps } from './withContainerSearch';

interface Props extends ContainerProps, SearchProps {
  loaded: LoadedRows<ShownContainer> & { load(): void };
  place: ReturnType<typeof useReadingPlace>;
}

export function ContainerRows({
  loaded,
  place: { former, note },
  searching,
  searchResultData,
  searchedFor,
  onRowPress,
  open,
  template,
  images,
  settings,
  capturingScreenshot,
}: Props) {
  const placeholderImageUrl = useAppSelector(getActiveTenantPlaceholderImageUrl);
  const startIndex = former ? loaded.rows.findIndex(({ uuid }) => uuid === former.row) : 0;
  const list = {
    template,
    settings,
    capturingScreenshot,
    rowProps: { placeholderImageUrl },
    onRowPress(row: PressedRow<ShownContainer>, rowId: string) {
      onRowPress(row, rowId);
      open(row);
    },
  };
  return (
    <View style={styles.screen}>
      <Covered isCovered={searching} style={styles.screen}>
        <LoadedList
          {...list}
          {...loaded}
          headerImage={shouldShowTopImage({ images, template }) ? getImageUrl(images) : null}
          startIndex={startIndex > 0 ? startIndex : undefined}
          onFirstRowChange={first => note(loaded.rows, first)}
        />
      </Covered>
      {searching && (
        <View style={StyleSheet.absoluteFill}>
          <UuidListView
            key={searchedFor}
            {...list}
            data={searchResultData}
            empty={<ListEmptyState message="Nothing found" />}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
