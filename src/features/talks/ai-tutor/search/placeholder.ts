export const SEARCH_PLACEHOLDER = 'Tìm tình huống bạn muốn học';
