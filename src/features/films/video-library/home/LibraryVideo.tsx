import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { BrokenPage } from '#/components/failures/BrokenPage';
import { GlobalErrorBoundries } from '#/components/failures/GlobalErrorBoundries';
import { Icon } from '#/components/graphics/Icon';
import { GlobalNewHeader } from '#/components/headers/GlobalNewHeader';
import { PagedScroll } from '#/components/paged-list/PagedScroll';
import { usePages, type Pages } from '#/components/paged-list/use-pages';
import { leaveScreen, ScreenContent } from '#/components/ScreenContent';
import { PullToReload } from '#/platform/input/pull-to-reload';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { topicPages, videoPages } from '../components/video-pages';
import {
  NEW_VIDEOS,
  requestListSubTopic,
  requestListTopic,
  requestNewVideo,
  requestVideoWithTopic,
  type VideoTopic,
} from '../requests';
import { ListTopic } from './ListTopic';
import { TopVideos } from './TopVideos';
import { SectionPlaceholder, VideoSection } from './VideoSection';

/** The home screen of the video library. */
export default function LibraryVideo() {
  const [pulls, setPulls] = useState(0);
  // Pulling the page down to reload it mounts `Sections` again. The topics are loaded here, outside
  // `Sections`, so that their cards stay visible until the new ones have loaded.
  const topics = usePages(requestListSubTopic, topicPages);

  function pull() {
    topics.reload();
    setPulls(pulls + 1);
  }
  return (
    <View style={styles.screen}>
      <GlobalNewHeader
        title="Thư viện video"
        iconLeft={<Icon name="arrow-left" />}
        onPressLeft={leaveScreen}
      />
      <GlobalErrorBoundries fallBackComponent={BrokenPage}>
        <Sections key={pulls} topics={topics} onPull={pull} />
      </GlobalErrorBoundries>
    </View>
  );
}

function Sections({ topics, onPull }: { topics: Pages<VideoTopic>; onPull: () => void }) {
  const rows = usePages(requestListTopic, topicPages);
  const hasTopics = topics.items.length + rows.items.length > 0;
  const { paddingBottom } = useSafeAreaPadding();
  return (
    <PagedScroll
      pages={rows}
      contentContainerStyle={[styles.sections, { paddingBottom: paddingBottom + GAP }]}
      refreshControl={
        <PullToReload isReloading={false} color={CommonColors.jade_green} onPull={onPull} />
      }
    >
      <Section>
        <TopVideos />
      </Section>
      <Section>
        <NewVideos />
      </Section>
      <Section>
        <ListTopic pages={topics} />
      </Section>
      {rows.isLoading ? (
        <SectionPlaceholder />
      ) : (
        rows.items.map((topic) => (
          <Section key={topic.api_link}>
            <VideoWithTopic topic={topic} />
          </Section>
        ))
      )}
      {/* A section that fails to load shows no cards. An error is shown only if there are no topics at
          all, because the page would then look empty. */}
      {rows.isFailed && !hasTopics && (
        <View style={styles.failure}>
          <ScreenContent isFailed hasWayOut={false} onReload={onPull} />
        </View>
      )}
    </PagedScroll>
  );
}

/** A section of the page. If it can't be rendered, the others aren't affected. */
const Section = ({ children }: { children: ReactNode }) => (
  <GlobalErrorBoundries fallBackComponent={BrokenPage}>{children}</GlobalErrorBoundries>
);

function NewVideos() {
  const pages = usePages(requestNewVideo, { dataOf: (page) => ({ page }), ...videoPages });
  return <VideoSection title="Video mới" link={`${NEW_VIDEOS}?`} pages={pages} />;
}

function VideoWithTopic({ topic: { api_link: link, name } }: { topic: VideoTopic }) {
  const pages = usePages(requestVideoWithTopic, {
    dataOf: (page) => ({ link, page }),
    ...videoPages,
  });
  return <VideoSection title={name} link={link} pages={pages} />;
}

const GAP = ratioW(24);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  sections: { gap: GAP, paddingTop: ratioW(12) },
  failure: { height: ratioW(240) },
});
